import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { goBack } from '#/navigation/navigate'

import { policies } from './policies'

/** The agreement, which is in Arabic whatever the app's language. */
export const PoliciesNTerms = () => (
  <Screen
    testID="screenPoliciesNTerms"
    background={PALETTE.GREY_100}
    header={<HeaderWithBack title="اتفاقية استخدام منصة فيلمو" onBackPressHandler={() => goBack()} />}
    // Without controls only the text itself can take a keyboard's focus, to be scrolled.
    scrollProps={{ tabIndex: 0 }}
    style={styles.content}
  >
    {policies.map(({ heading, body }) => (
      <View key={heading} style={styles.card}>
        <AppText accessibilityRole="header" size={18} weight="bold" style={styles.arabic}>
          {heading}
        </AppText>
        <AppText style={styles.arabic}>{body}</AppText>
      </View>
    ))}
  </Screen>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: '5%' },
  card: {
    gap: verticalScale(8),
    padding: horizontalScale(14),
    borderRadius: 10,
    backgroundColor: COLORS.white,
  },
  arabic: { writingDirection: 'rtl' },
})
