import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'

import type { QuestionRecapRow } from './recap'

export const AnswersRecap = ({ rows }: { rows: readonly QuestionRecapRow[] }) =>
  rows.length > 0 && (
    <View style={styles.rows}>
      {rows.map(({ question, answer }, index) => (
        <View key={index} style={styles.row}>
          <View testID="imgQuestion" style={styles.dot} />
          <AppText testID="txtQuestion" size={13} color={PALETTE.grey_500} style={styles.question}>
            {question}
          </AppText>
          <AppText testID="txtAnswer" size={13} weight="medium" align="end" style={styles.answer}>
            {answer}
          </AppText>
        </View>
      ))}
    </View>
  )

/** Keeps the room, so that what the seller ticks below doesn't move away. */
export const AnswersLoading = ({ count }: { count: number }) => (
  <View style={styles.rows}>
    {Array.from({ length: count }, (_, index) => (
      <Skeleton key={index} style={styles.loading} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  rows: {
    gap: verticalScale(10),
    paddingHorizontal: horizontalScale(14),
    paddingVertical: verticalScale(14),
  },
  row: { flexDirection: 'row', gap: horizontalScale(8) },
  dot: {
    width: 6,
    height: 6,
    marginTop: normalizeFontSize(8),
    borderRadius: 3,
    backgroundColor: COLORS.secondaryGreen,
  },
  question: { flex: 3 },
  answer: { flex: 2 },
  loading: { height: 22 },
})
