import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Id, Question } from '#/data/records'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { RadioMark } from '#/design/Marks'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { ScrollView } from '#/platform/lists'

import { markedChoice } from './answers'
import { QuestionText } from './YesNoQuestion'

type Props = { question: Question; onChoice: (choiceId: Id) => void }

/** A question with one answer out of a list, which opens in a sheet. */
export function ChoiceQuestion({ question, onChoice }: Props) {
  const sheet = useRef<ModalizeRef>(null)
  const chosen = markedChoice(question)
  const text = byLanguage(question.question_en, question.question_ar)

  function choose(id: Id) {
    onChoice(id)
    sheet.current?.close()
  }

  return (
    <View style={styles.question}>
      <QuestionText question={question} />
      <PressNativeTouchable
        testID="btnChoiceQuestion"
        accessibilityLabel={chosen ? `${text} ${byLanguage(chosen.option_en, chosen.option_ar)}` : text}
        onPress={() => sheet.current?.open()}
        style={styles.field}
      >
        {chosen ? (
          <AppText testID="txtAnswer" style={styles.text}>
            {byLanguage(chosen.option_en, chosen.option_ar)}
          </AppText>
        ) : (
          <AppText
            testID="txtPlaceHolderQuestion"
            numberOfLines={1}
            color={PALETTE.grey_500}
            style={styles.text}
          >
            {text}
          </AppText>
        )}
        <AppIcon name={ICONS.arrowDown} size={12} color={COLORS.primaryBlue} />
      </PressNativeTouchable>
      <Modalize ref={sheet} modalHeight="50%">
        <AppText
          testID="txtModalQuestion"
          accessibilityRole="header"
          size={16}
          weight="semi_bold"
          style={styles.title}
        >
          {text}
        </AppText>
        <ScrollView>
          {question.choices.map((choice) => (
            <View key={choice._id}>
              <PressNativeTouchable
                accessibilityRole="radio"
                accessibilityState={{ checked: choice === chosen }}
                onPress={() => choose(choice._id)}
                style={styles.choice}
              >
                <AppText testID="txtModalOption" style={styles.text}>
                  {byLanguage(choice.option_en, choice.option_ar)}
                </AppText>
                <RadioMark isSelected={choice === chosen} />
              </PressNativeTouchable>
              <Separator />
            </View>
          ))}
        </ScrollView>
      </Modalize>
    </View>
  )
}

const styles = StyleSheet.create({
  question: { gap: verticalScale(20) },
  field: {
    minHeight: verticalScale(50),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  text: { flex: 1 },
  title: { padding: horizontalScale(20) },
  choice: {
    minHeight: verticalScale(50),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: horizontalScale(20),
  },
})
