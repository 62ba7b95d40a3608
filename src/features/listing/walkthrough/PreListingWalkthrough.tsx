/*
 * Explains selling on two pages of two cards and then starts a listing. Walkthrough owns the
 * paging; this component supplies the cards, the condition for the Skip label and one finish
 * handler, which serves Skip as well as Finish. A seller who skips is therefore marked as having
 * seen it, just like one who reads to the end.
 */
import { Images } from '#/design/images'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { useWalkthroughPreference } from './preference'
import { Walkthrough, type WalkthroughCard } from './Walkthrough'
import { useStartListing } from '../entry/useStartListing'

/**
 * Built anew at each render, so translate and byLanguage follow the current language. The first
 * page's pictures are the same in both languages and need no byLanguage.
 */
const pages = (): [WalkthroughCard[], WalkthroughCard[]] => [
  [
    {
      stem: 'ReachCustomers',
      image: Images.preReachCustomers,
      lines: [
        translate('preListingWalkthrough.reachCustomersLine1'),
        translate('preListingWalkthrough.reachCustomersLine2'),
        translate('preListingWalkthrough.reachCustomersLine3'),
        translate('preListingWalkthrough.reachCustomersLine4'),
      ],
    },
    {
      stem: 'ReviewProduct',
      image: Images.preReviewProduct,
      lines: [
        translate('preListingWalkthrough.reviewProductLine1'),
        translate('preListingWalkthrough.reviewProductLine2'),
        translate('preListingWalkthrough.reviewProductLine3'),
        translate('preListingWalkthrough.reviewProductLine4'),
      ],
    },
  ],
  [
    {
      stem: 'ShippingOffice',
      image: byLanguage(Images.sellShippingOfficeEn, Images.sellShippingOfficeAr),
      lines: [
        translate('preListingWalkthrough.shippingOfficeLine1'),
        translate('preListingWalkthrough.shippingOfficeLine2'),
        translate('preListingWalkthrough.shippingOfficeLine3'),
        translate('preListingWalkthrough.shippingOfficeLine4'),
      ],
    },
    {
      stem: 'VelmoWallet',
      image: byLanguage(Images.preVelmoWalletEn, Images.preVelmoWalletAr),
      lines: [
        translate('preListingWalkthrough.velmoWalletLine1'),
        translate('preListingWalkthrough.velmoWalletLine2'),
        translate('preListingWalkthrough.velmoWalletLine3'),
        translate('preListingWalkthrough.velmoWalletLine4'),
      ],
    },
  ],
]

/** Tells a new seller how selling works, before their first listing. */
export function PreListingWalkthrough() {
  const { isSeen, remember } = useWalkthroughPreference('skip_pre_listing')
  // A hook has to run during render, so the starter is fetched here and called later, in finish.
  const startListing = useStartListing()

  function finish() {
    startListing()
    // Comes second and isn't awaited, so saving the flag can't delay the listing. Were
    // startListing to throw, this line would not run and the flag would stay as it was.
    remember()
  }

  return (
    <Walkthrough testID="screenPreListingWalkThrough" pages={pages()} showsSkip={isSeen} onFinish={finish} />
  )
}
