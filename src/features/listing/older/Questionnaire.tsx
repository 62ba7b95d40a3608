import { StyleSheet } from 'react-native'

import { QUESTION_TYPE } from '#/constants/tables'
import { updateSelling } from '#/data/actions'
import type { Questionnaire as Questions } from '#/data/records'
import { useDispatch } from '#/data/store'
import { AppText } from '#/design/AppText'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'

import { isAnswered, responsesOf } from '../condition/answers'
import { withFirstMarked } from '../condition/pages'
import { QuestionField } from '../condition/QuestionField'
import { sendAnswers } from '../condition/sendAnswers'
import { useQuestionnaire } from '../condition/useQuestionnaire'
import { ListingStep, Step } from '../kit/ListingStep'

/** The options of a question belong to its first answer, and show once that is marked. */
const withOptionsShown = (questionnaire: Questions): Questions => ({
  ...questionnaire,
  questions: questionnaire.questions.map((question) =>
    question.type === QUESTION_TYPE.YES_NO_WITH_OPTIONS ? withFirstMarked(question) : question,
  ),
})

/** All questions about the condition of the device on one page. */
export function Questionnaire() {
  const isInFront = useIsInFront()
  const dispatch = useDispatch()
  const { questionnaire: held, isLoading, read, mark } = useQuestionnaire()
  const questionnaire = held && withOptionsShown(held)
  const questions = questionnaire?.questions ?? []

  async function checkListingProductStatus() {
    if (!questionnaire) return
    const data = responsesOf(questionnaire)
    const { outcome, answersId } = await sendAnswers(data, isInFront)
    if (outcome !== 'success') return
    mark(questionnaire)
    dispatch(updateSelling({ questionnaire, questionAnswers: data, answersId }))
    navigate('SellingDetail')
  }

  return (
    <>
      <ListingStep
        testID="screenQuestionnaire"
        title={translate('bannerStatus')}
        stage={3}
        style={styles.content}
        next={{
          disabled: questions.length === 0 || !questions.every(isAnswered),
          onNext: checkListingProductStatus,
        }}
      >
        <Step step={6} />
        <AppText size={12}>{translate('avoid_returning')}</AppText>
        {questionnaire &&
          questions.map((question) => (
            <QuestionField
              key={question._id}
              questionnaire={questionnaire}
              question={question}
              onMark={mark}
            />
          ))}
        {questions.length === 0 && !isLoading && (
          <ListEmptyComponent
            noAnswer={!questionnaire}
            message={translate('noCategoriesFound')}
            onPress={() => void read()}
          />
        )}
      </ListingStep>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(24),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
})
