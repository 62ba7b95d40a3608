/*
 * Draws a card with a logo, two lines of text and a button that opens the chat address from the
 * config. Callers may replace the three texts; nothing else about the card can be changed from
 * outside, and it reports nothing back.
 */
import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'
import { openURL } from '#/platform/linking'

/**
 * A text that is left out or empty falls back to its translation, each on its own, so a caller can
 * replace just one.
 */
type Props = { title?: string; title2?: string; buttonTitle?: string }

/** Invites to bid through the marketplace's chat. */
export const VelmoWhatsapp = ({ title, title2, buttonTitle }: Props) => (
  <View style={styles.card}>
    <AppImage source={Images.whatsappIcon} contentFit="contain" style={styles.logo} />
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText size={16} weight="medium">
          {title || translate('doYouNeedToBid')}
        </AppText>
        <AppText size={12} color={PALETTE.grey_500}>
          {title2 || translate('contactUsInWhatsapp')}
        </AppText>
      </View>
      <AppButton
        title={buttonTitle || translate('bidingNow')}
        hitSlop={6}
        onPress={openChat}
        style={styles.button}
        titleStyle={styles.buttonTitle}
      />
    </View>
  </View>
)

/** Says nothing where no app opens the chat. */
const openChat = () => openURL(config.VELMO_WHATSAPP ?? '').catch(() => {})

/**
 * One constant for both sides keeps the logo square on every screen width.
 */
const LOGO = horizontalScale(23)

/**
 * The text column gets 60% of the row in one language, and in the other its width comes from the
 * content. In both it may shrink, so long text wraps instead of pushing the fixed-width button
 * out. That choice is made when the module loads, not at each render.
 */
const styles = StyleSheet.create({
  card: {
    gap: verticalScale(8),
    padding: horizontalScale(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: PALETTE.SUCCESS,
    backgroundColor: PALETTE.SUCCESS_LIGHTER,
  },
  logo: { width: LOGO, height: LOGO },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  texts: { width: byLanguage('60%', undefined), flexShrink: 1 },
  button: {
    width: horizontalScale(81),
    height: verticalScale(34),
    alignSelf: 'flex-end',
    borderRadius: 4,
    backgroundColor: PALETTE.SUCCESS,
  },
  buttonTitle: { fontSize: normalizeFontSize(12) },
})
