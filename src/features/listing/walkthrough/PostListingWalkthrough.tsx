/*
 * Fills the shared Walkthrough with four cards and decides what leaving it does. Walkthrough calls
 * the same onFinish for Skip and for Finish, so both lead to the seller's sales and mark the
 * walkthrough as seen. The stored flag comes back as isSeen, which labels the Skip control and
 * spares a repeated write.
 */
import { Images } from '#/design/images'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { useWalkthroughPreference } from './preference'
import { Walkthrough, type WalkthroughCard } from './Walkthrough'

/**
 * A function rather than a constant, so texts and pictures are looked up at render, in the
 * language of that moment. The outer pair holds the pages; a stem must be unique within its page,
 * because Walkthrough uses it as the key.
 */
const pages = (): [WalkthroughCard[], WalkthroughCard[]] => [
  [
    {
      stem: 'ShippingOffice',
      image: byLanguage(Images.sellShippingOfficeEn, Images.sellShippingOfficeAr),
      lines: [
        translate('postListingWalkthrough.shippingOfficeLine1'),
        translate('postListingWalkthrough.shippingOfficeLine2'),
        translate('postListingWalkthrough.shippingOfficeLine3'),
        translate('postListingWalkthrough.shippingOfficeLine4'),
      ],
    },
    {
      stem: 'DeleteListing',
      image: byLanguage(Images.postDeleteListingEn, Images.postDeleteListingAr),
      isFramed: true,
      lines: [
        translate('postListingWalkthrough.deleteListingLine1'),
        translate('postListingWalkthrough.deleteListingLine2'),
        translate('postListingWalkthrough.deleteListingLine3'),
        translate('postListingWalkthrough.deleteListingLine4'),
      ],
    },
  ],
  [
    {
      stem: 'ReviewProduct',
      image: byLanguage(Images.postReviewDeviceEn, Images.postReviewDeviceAr),
      isFramed: true,
      lines: [
        translate('postListingWalkthrough.reviewDeviceLine1'),
        translate('postListingWalkthrough.reviewDeviceLine2'),
        translate('postListingWalkthrough.reviewDeviceLine3'),
        translate('postListingWalkthrough.reviewDeviceLine4'),
      ],
    },
    {
      stem: 'VelmoWallet',
      image: byLanguage(Images.postVelmoWalletEn, Images.postVelmoWalletAr),
      lines: [
        translate('postListingWalkthrough.velmoWalletLine1'),
        translate('postListingWalkthrough.velmoWalletLine2'),
        translate('postListingWalkthrough.velmoWalletLine3'),
        translate('postListingWalkthrough.velmoWalletLine4'),
      ],
    },
  ],
]

/** Tells the seller what happens now that the device is listed. */
export function PostListingWalkthrough() {
  // isSeen is false until the device's copy has been read, so the Skip label can turn up shortly
  // after the first render.
  const { isSeen, remember } = useWalkthroughPreference('skip_post_listing')

  function openMyActiveSales() {
    navigate('MySalesScreen', { routeName: 'MySales', showPopup: true })
    // Not awaited: the request runs on while the screen changes, and a failure is recorded without
    // holding the seller up. Nothing is sent when isSeen is already true.
    remember()
  }

  return (
    <Walkthrough
      testID="screenPostListingWalkThrough"
      pages={pages()}
      showsSkip={isSeen}
      onFinish={openMyActiveSales}
    />
  )
}
