/*
 * Draws a card with a picture, a title and a text, and owns the dialog that tells more. One flag
 * joins the two: a press on the card sets it, and the dialog's onClose clears it. The children go
 * to the dialog alone. With showMore off the press is disabled, so the flag stays false and the
 * dialog stays hidden.
 */
import { type ReactNode, useState } from 'react'
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { GuaranteeDialog } from './GuaranteeDialog'

/**
 * The component names the props that the card itself uses and gathers the rest in `dialog`. A prop
 * added here but not read there is dropped without an error.
 */
type Props = {
  title: string
  text: string
  /** Drawn in place of the marketplace's shield. */
  picture?: ImageRequireSource
  /** Without it the card says what it says, and opens nothing. */
  showMore?: boolean
  /**
   * Without it the dialog repeats the card's title.
   */
  dialogTitle?: string
  /**
   * Without it the button carries the translated "ok".
   */
  dialogButton?: string
  /** What the dialog tells. */
  children: ReactNode
}

/** Says what protects the purchase; a press tells more of it. */
export function GuaranteeCard({ title, text, picture, showMore = true, children, ...dialog }: Props) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <PressNativeTouchable
        accessibilityRole={showMore ? 'button' : 'text'}
        disabled={!showMore}
        onPress={() => setOpen(true)}
        style={styles.card}
      >
        <Image
          testID="iconGuarantee"
          source={picture ?? Images.guarantee}
          style={picture ? styles.picture : styles.shield}
        />
        <View style={styles.words}>
          <AppText testID="txtVelmoGuaranteeTitle" size={16} weight="medium" color={PALETTE.BRAND_COLOR}>
            {title}
          </AppText>
          <AppText testID="txtVelmoGuaranteeText" size={13} style={styles.text}>
            {text}
          </AppText>
          {showMore && (
            <View style={styles.more}>
              <AppText testID="txtShowMore" size={12} weight="medium" color={PALETTE.grey_500}>
                {translate('bannerShowMore')}
              </AppText>
              <Image source={Images[byLanguage('warrantyIcon', 'warrantyIconAr')]} style={styles.arrow} />
            </View>
          )}
        </View>
      </PressNativeTouchable>
      <GuaranteeDialog
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        title={dialog.dialogTitle ?? title}
        button={dialog.dialogButton ?? translate('ok')}
      >
        {children}
      </GuaranteeDialog>
    </>
  )
}

/**
 * The shield has a fixed size, while a given picture grows with the screen. Both its sides use
 * horizontalScale, which keeps the box at 64 to 54, and "contain" fits the picture in without
 * cropping.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(14),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  shield: { width: 47, height: 59 },
  picture: { width: horizontalScale(64), height: horizontalScale(54), resizeMode: 'contain' },
  words: { flex: 1, gap: verticalScale(2) },
  text: { lineHeight: normalizeFontSize(20) },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: verticalScale(2) },
  arrow: { width: 12, height: 12 },
})
