import { StyleSheet, View } from 'react-native'

import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { currentQuestion: number; totalQuestions: number }

/** How far the seller has come. */
export const QuestionTracker = ({ currentQuestion, totalQuestions }: Props) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel={translate('questionnaireStatus')}
    accessibilityValue={{ min: 0, max: totalQuestions, now: currentQuestion }}
    style={styles.bar}
  >
    <View style={[styles.done, { flex: currentQuestion }]} />
    <View style={{ flex: totalQuestions - currentQuestion }} />
  </View>
)

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 4, overflow: 'hidden', borderRadius: 2, backgroundColor: COLORS.dot },
  done: { backgroundColor: COLORS.secondaryGreen },
})
