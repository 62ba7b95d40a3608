import { Image, StyleSheet } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { formatAmount, translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'
import { windowSize } from '#/platform/window'

import { SecurityFeePage } from './SecurityFeePage'
import { useListingFee } from './useListingFee'

/** The fee that every seller keeps in the wallet while listing. */
export function ListingSecurityMessage() {
  const { amount } = useListingFee()
  const currency = useCurrency()
  // The texts are broken into lines for a narrower place.
  const description = [
    translate('listingSecurity.description1'),
    `${translate('listingSecurity.description2')} ${formatAmount(amount)}${translate('listingSecurity.description2Extra', { currency })}`,
    translate('listingSecurity.description3'),
  ].join(' ')

  return (
    <SecurityFeePage
      testID="screenListingSecurity"
      picture={Images.lockSecurity}
      decoration={
        <>
          <Image source={Images.rightCorner} style={styles.topCorner} />
          <Image source={Images.leftCorner} style={styles.sideCorner} />
        </>
      }
      title={translate('listingSecurity.PageTitle')}
      description={<AppText align="center">{description}</AppText>}
      claimTitle={translate('listingSecurity.claimTitle')}
      claims={[
        `${translate('listingSecurity.claimeDesc1')} ${translate('listingSecurity.claimeDesc2')}`,
        `${translate('listingSecurity.claimeDesc3')} ${translate('listingSecurity.claimeDesc4')}`,
      ]}
      purpose={[translate('listingSecurity.limitedLisintg1'), translate('listingSecurity.limitedLisintg2')]}
      buttonTitle={translate('listingSecurity.payNow')}
    />
  )
}

const { width, height } = windowSize

/** The cancel button stands at the left in both languages, and the top corner is the one opposite. */
const topCorner = isRTL ? { start: 0 } : { end: 0 }
const sideCorner = isRTL ? { end: 0 } : { start: 0 }

const styles = StyleSheet.create({
  topCorner: {
    ...topCorner,
    position: 'absolute',
    top: 0,
    width: width * 0.3,
    height: height * 0.15,
    resizeMode: 'contain',
  },
  sideCorner: {
    ...sideCorner,
    position: 'absolute',
    top: height * 0.13,
    width: width * 0.18,
    height: height * 0.18,
    resizeMode: 'contain',
  },
})
