import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'

import { useCheckAuth } from '#/app/components/SignInGate'
import { validateDescriptionAndComment } from '#/app/helpers/freeText'
import type { ApiError } from '#/data/http'
import type { Id, ProductQuestion } from '#/data/records'
import { readUser } from '#/data/storedUser'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { showError } from '#/design/showError'
import { APP_COLORS, COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { trackEvent } from '#/platform/engagement'
import { windowSize } from '#/platform/window'

import { sendText, type TextKind } from './sendText'
import { SuccessAnswerQuestionBanner } from './SuccessAnswerQuestionBanner'

type Props = {
  type: TextKind
  productId: Id
  /** The one that is being answered. */
  question?: Pick<ProductQuestion, '_id'>
  /** Reads the questions again, once the server shows the new text to everyone. */
  reCallAnswersAndQuestion: () => unknown
}

const LONGEST = 100

const BANNER_TIME = 7000
const REFRESH_AFTER = { sendQuestion: BANNER_TIME, sendAnswer: 5000 }

const TEXTS = {
  sendQuestion: {
    heading: 'questionAnswerInput.askHere',
    placeholder: 'questionAnswerInput.askPlaceholder',
    length: 'questionAnswerInput.max100char',
    contact: 'questionAnswerInput.validationContact',
    send: 'questionAnswerInput.sendToSeller',
  },
  sendAnswer: {
    heading: 'questionAnswerInput.responseHere',
    placeholder: 'questionAnswerInput.responsePlaceholder',
    length: 'questionAnswerInput.max100CharSeller',
    contact: 'questionAnswerInput.validationSellerContact',
    send: 'questionAnswerInput.responseToBuyer',
  },
} as const

/** What isn't sent yet. A link or a tab may close the page on which it was typed. */
const typedTexts = new Map<string, string>()

/** The card in which a buyer asks the seller, and the seller answers. */
export function AskAnswerQuestionInput({ type, productId, question, reCallAnswersAndQuestion }: Props) {
  const checkAuth = useCheckAuth()
  const place = `${productId} ${question?._id ?? ''}`
  const [text, setText] = useState(typedTexts.get(place) ?? '')
  useEffect(() => {
    if (text) typedTexts.set(place, text)
    else typedTexts.delete(place)
  }, [place, text])
  // What the hints speak of: they stay as they were while the field is empty.
  const [checked, setChecked] = useState(text)
  // What the marketplace said against the text.
  const [refusal, setRefusal] = useState<string>()
  const [isSending, setSending] = useState(false)
  const [isSent, setSent] = useState(false)

  const texts = TEXTS[type]
  const isTooLong = checked.length > LONGEST
  const holdsContact = validateDescriptionAndComment(checked).haveContactInfo
  const canSend = !!text && !isTooLong && !holdsContact && !isSending

  function change(typed: string) {
    if (!typed.trim()) return setText('')
    setText(typed)
    setChecked(typed)
    setRefusal(undefined)
  }

  async function send() {
    Keyboard.dismiss()
    setRefusal(undefined)
    if (!(await readUser())?._id) return checkAuth('productStack')
    setSending(true)
    if (type === 'sendQuestion') trackEvent('Buyer Ask a Question', { product_id_of_spp: productId })
    await sendText({ type, productId, questionId: question?._id, text }).then(confirm, explain)
    setSending(false)
  }

  function explain({ reason }: ApiError) {
    if (reason === undefined) showError()
    else setRefusal(reason)
  }

  function confirm() {
    setText('')
    setSent(true)
    setTimeout(() => setSent(false), BANNER_TIME)
    setTimeout(reCallAnswersAndQuestion, REFRESH_AFTER[type])
  }

  const banner = isSent && <SuccessAnswerQuestionBanner type={type} />
  if (banner && type === 'sendAnswer') return banner

  const isMarked = holdsContact || refusal !== undefined
  return (
    <View testID="sectionQuestionsAnswers" style={styles.card}>
      <View testID="containerQuestionAnswerInput">
        <AppText testID="headingQuestionAnswerContainer" size={16} weight="medium" style={styles.heading}>
          {translate(texts.heading)}
        </AppText>
        <AppInput
          testID="inputQuestionAnswer"
          accessibilityLabel={translate(texts.heading)}
          multiline
          editable={!isSending}
          value={text}
          onChangeText={change}
          placeholder={translate(texts.placeholder)}
          placeholderTextColor={PALETTE.GREY}
          inputStyle={[styles.field, isMarked && styles.marked]}
          valueStyle={styles.filledField}
          focusStyle={[styles.focusedField, isMarked && styles.marked]}
        />
        <Hint testID="txtErrorInfoMsg1" text={translate(texts.length)} isBroken={isTooLong} />
        <Hint testID="txtErrorInfoMsg2" text={refusal || translate(texts.contact)} isBroken={isMarked} />
        <View style={styles.foot}>
          <AppButton
            testID={`btnSendQuestionAnswer ${canSend ? 'enabled' : 'disabled'}`}
            title={translate(texts.send)}
            disabled={!canSend}
            loading={isSending}
            onPress={send}
            style={styles.button}
          />
          {banner && <View style={styles.banner}>{banner}</View>}
        </View>
      </View>
    </View>
  )
}

const Hint = ({ testID, text, isBroken }: { testID: string; text: string; isBroken: boolean }) => (
  <AppText testID={testID} size={11} color={isBroken ? APP_COLORS.errorRed : PALETTE.grey_400}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  card: {
    padding: horizontalScale(16),
    borderWidth: 1,
    borderColor: PALETTE.GREY_200,
    borderRadius: 10,
    backgroundColor: PALETTE.WHITE,
  },
  heading: { marginBottom: verticalScale(8) },
  field: {
    height: verticalScale(70),
    paddingVertical: verticalScale(8),
    borderWidth: 2,
    borderBottomWidth: 2,
    borderRadius: 5,
    textAlignVertical: 'top',
    backgroundColor: PALETTE.WHITE,
  },
  filledField: { paddingTop: verticalScale(8) },
  focusedField: { borderWidth: 1, borderBottomWidth: 1, borderColor: COLORS.primaryBlue },
  marked: { borderWidth: 1, borderBottomWidth: 1, borderColor: APP_COLORS.errorRed },
  // As high as the banner, so that it covers the button and none of the hints.
  foot: { minHeight: verticalScale(70), justifyContent: 'flex-end' },
  button: {
    width: 'auto',
    minWidth: windowSize.width / 4,
    height: verticalScale(45),
    paddingHorizontal: horizontalScale(16),
    alignSelf: 'flex-end',
    borderRadius: 5,
  },
  banner: {
    position: 'absolute',
    bottom: 0,
    start: -horizontalScale(16),
    end: -horizontalScale(16),
  },
})
