import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'

import { RegistryFooter } from '../more/RegistryFooter'

export const HelpCenter = () => (
  <Screen
    testID="screenHelpCenter"
    header={<HeaderWithBack title={translate('helpCenter')} onBackPressHandler={() => goBack()} />}
    footer={
      <View style={styles.footer}>
        <RegistryFooter />
      </View>
    }
    style={styles.content}
  >
    <AppImage testID="iconHelp" source={Images.useLaptop} contentFit="contain" style={styles.picture} />
    <AppText
      testID="txtHowCanWeHelp"
      accessibilityRole="header"
      size={16}
      weight="bold"
      align="center"
      color={COLORS.primaryBlue}
    >
      {translate('howCanWeHelp')}
    </AppText>
    <Row
      testIDs={['optHowVelmoWorks', 'iconSettings']}
      icon={Images.settingIcon}
      label={translate('howVelmoAppWorks')}
      hasArrow
      onPress={() => navigate('HowVelmoWorks')}
    />
    <Row
      testIDs={['optFAQ', 'iconFAQ']}
      icon={Images.activeHelpIcon}
      label={translate('faq')}
      hasArrow
      onPress={() => navigate('FAQ')}
    />
    <Row
      testIDs={['optContactUs', 'iconCallUs']}
      icon={Images.callUs}
      label={translate('contactUs')}
      onPress={() => void sendWhatsApp()}
    />
  </Screen>
)

type RowProps = {
  testIDs: [row: string, icon: string]
  icon: number
  label: string
  hasArrow?: boolean
  onPress: () => void
}

const Row = ({ testIDs: [row, image], icon, label, hasArrow = false, onPress }: RowProps) => (
  <PressNativeTouchable testID={row} onPress={onPress} style={styles.row}>
    <Image testID={image} source={icon} style={styles.icon} />
    <AppText style={styles.label}>{label}</AppText>
    {hasArrow && (
      <View testID="iconArrow">
        <AppIcon name={ICONS.arrowRight} size={14} color={PALETTE.grey_500} />
      </View>
    )}
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(14),
    paddingHorizontal: horizontalScale(20),
    paddingVertical: verticalScale(20),
  },
  picture: { width: 220, height: 180, alignSelf: 'center' },
  row: {
    ...SHADOWS.S_SHADOW,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 10,
    backgroundColor: COLORS.white,
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  label: { flex: 1 },
  footer: { paddingBottom: verticalScale(25) },
})
