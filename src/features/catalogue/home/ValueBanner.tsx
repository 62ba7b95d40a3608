import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native'

import { useHasInstalments } from '#/app/config/regionConfig'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

/** The benefits of buying here, at the bottom of the home screen. */
export function VelmoValueBanner() {
  const hasInstalments = useHasInstalments()
  return (
    <View style={styles.columns}>
      <View style={styles.column}>
        <Reason
          icon={byLanguage(Images.bannerDelivery, Images.bannerDeliveryAr)}
          title={translate('bannerDelivery')}
        />
        <Reason
          icon={Images.bannerPayments}
          title={translate('bannerPayments')}
          text={hasInstalments ? translate('bannerPaymentDesc') : undefined}
        />
      </View>
      <View style={styles.column}>
        <Reason
          icon={Images.bannerGurantee}
          title={translate('bannerGuarantee')}
          text={translate('bannerGuaranteeDesc')}
        />
        <Reason icon={Images.bannerSupport} title={translate('bannerSupport')} />
      </View>
    </View>
  )
}

const Reason = ({ icon, title, text }: { icon: ImageRequireSource; title: string; text?: string }) => (
  <View style={[styles.tile, text !== undefined && styles.largeTile]}>
    <Image source={icon} style={styles.icon} />
    <AppText weight="semi_bold" align="center" style={styles.title}>
      {title}
    </AppText>
    {text !== undefined && (
      <AppText size={12} color={PALETTE.grey_400} align="center" style={styles.text}>
        {text}
      </AppText>
    )}
  </View>
)

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: horizontalScale(8), marginHorizontal: horizontalScale(16) },
  column: { flex: 1, gap: verticalScale(8) },
  tile: {
    flexGrow: 1,
    minHeight: verticalScale(105),
    alignItems: 'center',
    justifyContent: 'center',
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  largeTile: { minHeight: verticalScale(150) },
  icon: { width: horizontalScale(32), height: horizontalScale(32), marginBottom: verticalScale(8) },
  title: { lineHeight: normalizeFontSize(20) },
  text: { marginTop: verticalScale(2), lineHeight: normalizeFontSize(18) },
})
