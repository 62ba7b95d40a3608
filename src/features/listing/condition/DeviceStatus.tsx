import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { validateDescriptionAndComment } from '#/app/helpers/freeText'
import { updateSelling } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { trackEvent } from '#/platform/engagement'

import { isAnswered, responsesOf } from './answers'
import { prepareQuestions } from './pages'
import { QuestionField } from './QuestionField'
import { QuestionTracker } from './QuestionTracker'
import { SellingReason } from './SellingReason'
import { sendAnswers } from './sendAnswers'
import { useQuestionnaire } from './useQuestionnaire'
import { ListingStep, Step } from '../kit/ListingStep'

/** Long enough for the next screen to cover this one. */
const BACK_TO_START = 1500

/** The condition of the device, one question to a page, the reason for selling first. */
export function DeviceStatus() {
  const isInFront = useIsInFront()
  const dispatch = useDispatch()
  const { questionnaire, isLoading, read, mark } = useQuestionnaire()
  const paged = questionnaire && prepareQuestions(questionnaire)
  const total = paged?.questions.length ?? 0
  const reason = useParam('selling').description ?? ''
  const setReason = (description: string) => dispatch(updateSelling({ description }))
  const { page, showPage, showStartLater } = usePage(questionnaire?.readAt)
  const question = paged?.questions[page - 1]
  const { haveContactInfo, havePromoInfo } = validateDescriptionAndComment(reason)
  const [isSending, setSending] = useState(false)

  async function goOn() {
    if (!paged) return
    if (page < total) return showPage(page + 1)
    const data = responsesOf(paged)
    setSending(true)
    const { outcome, answersId } = await sendAnswers(data, isInFront)
    setSending(false)
    // Without an answer the last page stays, to send it again.
    if (outcome !== 'noAnswer') showStartLater()
    if (outcome !== 'success') return
    dispatch(updateSelling({ questionnaire, questionAnswers: data, answersId }))
    navigate('Photos')
    trackEvent('Answered Listing Questionnaire', {})
  }

  return (
    <>
      <ListingStep
        testID="screenDeviceStatus"
        title={translate('questionnaireStatus')}
        stage={2}
        style={styles.content}
        next={{
          disabled:
            total === 0 || haveContactInfo || havePromoInfo || (question ? !isAnswered(question) : false),
          onNext: goOn,
        }}
      >
        <View style={styles.notice}>
          <Image source={Images.info} style={styles.icon} />
          <AppText testID="txtDisclaimer" size={12} style={styles.noticeText}>
            {translate('avoid_returning')}
          </AppText>
        </View>
        {page > 0 && (
          <>
            <Step step={page} total={total} />
            <QuestionTracker currentQuestion={page} totalQuestions={total} />
          </>
        )}
        {!paged || total === 0 ? (
          !isLoading && (
            <ListEmptyComponent
              noAnswer={!paged}
              message={translate('noCategoriesFound')}
              onPress={() => void read()}
            />
          )
        ) : question ? (
          <QuestionField key={page} questionnaire={paged} question={question} onMark={mark} />
        ) : (
          <SellingReason reason={reason} onChange={setReason} />
        )}
      </ListingStep>
      <VelmoLoader isVisible={isSending || (isLoading && !paged)} isReading={!isSending} />
    </>
  )
}

/** The page shown. A questionnaire that is read anew begins at its first one. */
function usePage(readAt: number | undefined) {
  const [shown, setShown] = useState({ page: 0, readAt })
  const [returnsAt, setReturnsAt] = useState<number>()
  const page = shown.readAt === readAt ? shown.page : 0

  useEffect(() => {
    if (!returnsAt) return
    const timer = setTimeout(() => setShown({ page: 0, readAt }), BACK_TO_START)
    return () => clearTimeout(timer)
  }, [returnsAt, readAt])

  return {
    page,
    showPage: (next: number) => setShown({ page: next, readAt }),
    showStartLater: () => setReturnsAt(Date.now()),
  }
}

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    padding: horizontalScale(14),
    borderRadius: 8,
    backgroundColor: COLORS.aliceBlue,
  },
  noticeText: { flex: 1 },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
})
