/*
 * Lays out a question with an optional description, optional content and two answers, and leaves
 * opening, closing and acting to its caller.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'

/**
 * Texts come as translation keys and are translated here, so a caller passes 'wallet.bankTitle'
 * and not the finished words.
 */
type Props = {
  title: PlainKey
  description?: PlainKey
  noTitle: PlainKey
  yesTitle: PlainKey
  onPressNo: () => void
  onPressYes: () => unknown
  /** There is nothing to say yes to. */
  disabled?: boolean
  children?: ReactNode
}

/**
 * The two labels and two handlers stay together in answers. Only the yes button obeys disabled, so
 * there is still a way out when nothing can be confirmed. The yes button has a fixed testID, which
 * the two sheets of WalletDetail therefore share.
 */
export function WalletConfirmationPopup({ title, description, disabled, children, ...answers }: Props) {
  return (
    <View style={styles.content}>
      <AppText accessibilityRole="header" size={16} weight="medium" align="center">
        {translate(title)}
      </AppText>
      {description && (
        <AppText align="center" color={PALETTE.grey_600}>
          {translate(description)}
        </AppText>
      )}
      {children}
      <AppButton variant="plain" title={translate(answers.noTitle)} onPress={answers.onPressNo} />
      <AppButton
        testID="btnConfirmTransfer"
        title={translate(answers.yesTitle)}
        disabled={disabled}
        onPress={answers.onPressYes}
        style={styles.yes}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(20),
    paddingVertical: verticalScale(24),
  },
  yes: { width: '100%' },
})
