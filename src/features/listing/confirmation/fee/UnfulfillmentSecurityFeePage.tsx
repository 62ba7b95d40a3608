import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'

import { SecurityFeePage } from './SecurityFeePage'

/** The fee for a seller who has left earlier sales unfulfilled. */
export function UnfulfillmentSecurityFeePage() {
  useEffect(() => mixpanel.track(MixpanelParams.Seller_viewed_repeat_SF_page), [])

  return (
    <SecurityFeePage
      testID="screenUnfulfillmentSecurityFee"
      picture={Images.securityBadge}
      title={translate('unfulfillmentSecurityFee.PageTitle')}
      description={
        <>
          <AppText align="center">{translate('unfulfillmentSecurityFee.description1')}</AppText>
          <AppText align="center" weight="bold">
            {translate('unfulfillmentSecurityFee.description2')}
          </AppText>
        </>
      }
      claimTitle={translate('unfulfillmentSecurityFee.claimTitle')}
      claims={[
        translate('unfulfillmentSecurityFee.claimeDesc1'),
        translate('unfulfillmentSecurityFee.claimeDesc2'),
      ]}
      purpose={[
        translate('unfulfillmentSecurityFee.limitedLisintg1'),
        translate('unfulfillmentSecurityFee.limitedLisintg2'),
      ]}
      buttonTitle={translate('unfulfillmentSecurityFee.payNow')}
      isButtonSquare
    >
      <View style={styles.wallet}>
        <Image source={Images.creditCardCircle} style={styles.icon} />
        <View style={styles.texts}>
          <AppText weight="semi_bold">{translate('unfulfillmentSecurityFee.wallet1')}</AppText>
          <AppText size={13} color={PALETTE.grey_500}>
            {translate('unfulfillmentSecurityFee.wallet2').trim()}
          </AppText>
        </View>
      </View>
    </SecurityFeePage>
  )
}

const styles = StyleSheet.create({
  wallet: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(14),
    borderTopWidth: verticalScale(2),
    borderColor: PALETTE.DARK_BRAND,
    backgroundColor: COLORS.aliceBlue,
  },
  icon: { width: 42, height: 42 },
  texts: { flex: 1 },
})
