/*
 * Shows an error text, announced as an alert, above a button that calls onRetry.
 */
import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { RED_INK } from '#/design/inks'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * The result of onRetry is ignored, so the refetch of a query fits as it is. Without a text, the
 * general message is translated at each render.
 */
type Props = { testID: string; text?: string; onRetry: () => unknown }

/** Stands in place of what couldn't be read. */
export const NoAnswer = ({ testID, text = translate('noAnswer'), onRetry }: Props) => (
  <View style={styles.column}>
    <AppText accessibilityRole="alert" size={13} color={RED_INK} align="center">
      {text}
    </AppText>
    <AppButton testID={testID} variant="plain" title={translate('tryAgain')} onPress={onRetry} />
  </View>
)

const styles = StyleSheet.create({ column: { alignItems: 'center', gap: verticalScale(4) } })
