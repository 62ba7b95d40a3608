import { Image, StyleSheet, View } from 'react-native'

import { TradeInOffices } from '#/constants/company'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'

type Props = { isVisible: boolean; onClose: () => void }

/** The offices that take devices in. */
export const OfficeSheet = ({ isVisible, onClose }: Props) => (
  <AppModal isVisible={isVisible} closeModal={onClose} showTopBorder={false} style={styles.sheet}>
    <Image source={Images.mapTrifold} style={styles.map} />
    <AppText>{translate('tradeIn.findNearby')}</AppText>
    <AppText accessibilityRole="header" size={20} weight="bold">
      {translate('tradeIn.office')}
    </AppText>
    {TradeInOffices.map((office) => (
      <View key={office.id} style={styles.card}>
        <AppText weight="bold">{byLanguage(office.name, office.nameAr)}</AppText>
        <AppText size={12}>{byLanguage(office.addressLine1, office.addressLine1Ar)}</AppText>
        <AppText size={12}>{byLanguage(office.addressLine2, office.addressLine2Ar)}</AppText>
        <View style={styles.row}>
          <Image source={Images.clock} style={styles.icon} />
          <AppText size={11} color={PALETTE.grey_500} style={styles.hours}>
            {byLanguage(office.timing, office.timingAr)}
          </AppText>
          <PressNativeTouchable
            accessibilityRole="link"
            onPress={() => openURL(office.locationUrl).catch(crash.recordError)}
            style={styles.link}
          >
            <AppText size={12} weight="medium" color={COLORS.primaryBlue} style={styles.underlined}>
              {byLanguage('Find Directions', 'اوجد الطريق')}
            </AppText>
            <Image source={Images.navigationArrow} style={styles.icon} />
          </PressNativeTouchable>
        </View>
      </View>
    ))}
  </AppModal>
)

const styles = StyleSheet.create({
  sheet: {
    minHeight: '40%',
    padding: horizontalScale(20),
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
  },
  map: { width: 28, height: 28, resizeMode: 'contain' },
  card: {
    gap: 2,
    marginTop: verticalScale(16),
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  hours: { flex: 1 },
  icon: { width: 16, height: 16, resizeMode: 'contain' },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  underlined: { textDecorationLine: 'underline' },
})
