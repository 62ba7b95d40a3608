import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { QUESTION_TYPE } from '#/constants/tables'
import type { Id, Question } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, columnWidth, horizontalScale, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { windowSize } from '#/platform/window'

import { markedAnswer } from './answers'

type Props = {
  question: Question
  onAnswer: (answerId: Id) => void
  onSubAnswer: (answerId: Id, optionId: Id) => void
}

/** A question to answer with yes or no, or by marking what applies. */
export function YesNoQuestion({ question, onAnswer, onSubAnswer }: Props) {
  const answers = question.answers.toSorted((a, b) => b.answer_en.localeCompare(a.answer_en))
  const marked = markedAnswer(question)
  return (
    <View style={styles.question}>
      <QuestionText question={question} />
      {question.type === QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS && (
        <View style={styles.answers}>
          {answers.map(({ _id, answer_en, answer_ar, isAnswer = false }) => (
            <PressNativeTouchable
              key={_id}
              testID={`btn${answer_en}`}
              accessibilityRole="radio"
              accessibilityState={{ checked: isAnswer }}
              onPress={() => onAnswer(_id)}
              style={[styles.answer, isAnswer && styles.markedAnswer]}
            >
              <AppText testID={`txt${answer_en}`} weight="medium">
                {byLanguage(answer_en, answer_ar)}
              </AppText>
            </PressNativeTouchable>
          ))}
        </View>
      )}
      {marked && marked.sub_choices.length > 0 && (
        <View style={styles.options}>
          {marked.sub_choices.map((option) => (
            <CardBoundary key={option._id} record={option}>
              <SubChoiceCard
                subChoice={option}
                isSelected={option.isAnswer ?? false}
                onSelectSub={() => onSubAnswer(marked._id, option._id)}
              />
            </CardBoundary>
          ))}
        </View>
      )}
    </View>
  )
}

export const QuestionText = ({ question }: { question: Question }) => (
  <AppText testID="txtQuestion" accessibilityRole="header" size={16} weight="semi_bold">
    {byLanguage(question.question_en, question.question_ar)}
  </AppText>
)

type CardProps = {
  subChoice: Question['answers'][number]['sub_choices'][number]
  isSelected: boolean
  onSelectSub: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

const SubChoiceCard = ({ subChoice, isSelected, onSelectSub, disabled, style }: CardProps) => (
  <PressNativeTouchable
    testID="cardSubChoice"
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isSelected }}
    disabled={disabled}
    onPress={onSelectSub}
    style={[styles.card, isSelected && styles.selectedCard, style]}
  >
    <AppImage testID="imgSubChoice" source={subChoice.icon} contentFit="contain" style={styles.icon} />
    <AppText testID="txtSubChoice" size={12} align="center">
      {byLanguage(subChoice.option_en, subChoice.option_ar)}
    </AppText>
  </PressNativeTouchable>
)

const GAP = horizontalScale(12)

const styles = StyleSheet.create({
  question: { gap: verticalScale(20) },
  answers: { flexDirection: 'row', gap: GAP },
  answer: {
    flex: 1,
    minHeight: verticalScale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  markedAnswer: { borderColor: APP_COLORS.secondary, backgroundColor: COLORS.aliceBlue },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  card: {
    width: columnWidth(windowSize.width - 2 * horizontalScale(16), 2, GAP),
    minHeight: verticalScale(130),
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(10),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  selectedCard: { borderWidth: 2, borderColor: COLORS.primaryBlue },
  icon: { width: '100%', height: verticalScale(56) },
})
