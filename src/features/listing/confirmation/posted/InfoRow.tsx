import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  question: string
  /** Its lines, which are broken for a narrower place. */
  answer: string[]
  /** Prefix of the texts' test ids. */
  stem?: string
}

/** A question that a seller may have at this point, with its answer. */
export const InfoRow = ({ question, answer, stem = 'txtInfo' }: Props) => (
  <View style={styles.row}>
    <Image testID="iconInfo" source={Images.infoIcon} style={styles.icon} />
    <View style={styles.texts}>
      <AppText testID={`${stem}Title`} size={16} weight="bold" color={PALETTE.BRAND_COLOR}>
        {question}
      </AppText>
      <AppText testID={`${stem}SubTitle`} size={14} weight="medium" color={PALETTE.grey_500}>
        {joinLines(answer)}
      </AppText>
    </View>
  </View>
)

/** Some lines end in the middle of a word. */
const joinLines = (lines: string[]) =>
  lines.filter(Boolean).join(' ').replace(/- /g, '-').replace(/\s+/g, ' ')

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(14) },
  icon: { width: 45, height: 45 },
  texts: { flex: 1, gap: verticalScale(4) },
})
