import { StyleSheet, View } from 'react-native'

import { toAscii } from '#/app/helpers/digits'
import { MILEAGE_QUESTION } from '#/constants/tables'
import type { Question } from '#/data/records'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'

import { QuestionText } from './YesNoQuestion'

const isNumber = ({ question_en, question_ar }: Question) =>
  MILEAGE_QUESTION.includes(question_en) || MILEAGE_QUESTION.includes(question_ar)

type Props = { question: Question; onType: (text: string) => void }

export const TextQuestion = ({ question, onType }: Props) => (
  <View style={styles.question}>
    <QuestionText question={question} />
    <LongInput
      testID="inputTextQuestion"
      accessibilityLabel={byLanguage(question.question_en, question.question_ar)}
      placeholder={byLanguage(question.text_placeholder_en, question.text_placeholder_ar)}
      keyboardType={isNumber(question) ? 'number-pad' : 'default'}
      value={question.text_answer}
      onChangeText={(text) => onType(isNumber(question) ? toAscii(text) : text)}
    />
    <AppText size={12} color={PALETTE.grey_500}>
      {byLanguage(question.subtext_en, question.subtext_ar)}
    </AppText>
  </View>
)

/** A field for several lines, which the keyboard's own key closes. */
export const LongInput = (props: React.ComponentProps<typeof AppInput>) => (
  <AppInput
    multiline
    submitBehavior="blurAndSubmit"
    returnKeyType="done"
    {...props}
    inputStyle={styles.input}
  />
)

const styles = StyleSheet.create({
  question: { gap: verticalScale(12) },
  input: { height: verticalScale(160), paddingHorizontal: horizontalScale(14), textAlignVertical: 'top' },
})
