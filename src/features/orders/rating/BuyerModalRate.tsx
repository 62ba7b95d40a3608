/*
 * Shows a sheet in which a buyer gives stars and a text for a purchase, and swaps the form for a
 * thank-you once the review is saved. The rating, the text and the saved flag live in the outer
 * component, and the form only edits them through its props. A press on the add button runs the
 * form's save, which wraps the outer one to show that it is busy. A failure leaves the form and
 * its contents in place for another try.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { ApiError } from '#/data/http'
import type { Purchase } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppInput } from '#/design/AppInput'
import { AppModalWithKeyboardAvoid } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { showError } from '#/design/showError'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { saveReview, trackReview } from './saveReview'
import { StarPicker } from './StarPicker'

type Props = {
  modalRateVisible: boolean
  /**
   * Called after the state here is cleared; the parent has to turn modalRateVisible off, since
   * nothing here hides the sheet.
   */
  closeRateBuyerModal: () => void
  /** The review is saved. */
  checkOrderReviewed: (isReviewed: true) => void
  orderDetails: Purchase
}

/** The buyer rates a shop, and is thanked for it. Only its buttons close the sheet. */
export function BuyerModalRate({ modalRateVisible, orderDetails, ...props }: Props) {
  // 0 means that no star is chosen yet, and it keeps the add button disabled. So does an empty
  // text.
  const [rate, setRate] = useState(0)
  const [text, setText] = useState('')
  const [isSaved, setSaved] = useState(false)

  // Closing by "later" and closing after the thanks both end here. Hiding the sheet doesn't
  // unmount this component, so without the resets the next opening would start with the old stars
  // and text, or with the thanks.
  function close() {
    setRate(0)
    setText('')
    setSaved(false)
    props.closeRateBuyerModal()
  }

  async function save() {
    const { sellerId, productId, order } = orderDetails
    try {
      // The seller is the one reviewed. The order's id goes along because saveReview also looks
      // for it among the reviewed orders when it has to find out whether the review was taken.
      await saveReview({ revieweeId: sellerId, productId, orderId: order.id, rate, description: text })
    } catch (error) {
      // Returns before the saved flag is set, so the form stays with its stars and text. The error
      // is handled here and not thrown on, which lets the form's own save go on and end its busy
      // state.
      return showError((error as ApiError).reason)
    }
    setSaved(true)
    // Not awaited: the event needs a further reading of the order, and the thanks shouldn't wait
    // for it. trackReview catches its own errors, so nothing is left unhandled.
    void trackReview(order.id)
    // Tells the parent at once, while the thanks are still showing, so the purchase counts as
    // reviewed however long the sheet stays open.
    props.checkOrderReviewed(true)
  }

  return (
    <AppModalWithKeyboardAvoid isVisible={modalRateVisible} style={isSaved ? styles.thanks : styles.form}>
      {isSaved ? (
        <Thanks onClose={close} />
      ) : (
        <Form {...{ orderDetails, rate, setRate, text, setText }} onSave={save} onClose={close} />
      )}
    </AppModalWithKeyboardAvoid>
  )
}

type FormProps = {
  orderDetails: Purchase
  rate: number
  setRate: (rate: number) => void
  text: string
  setText: (text: string) => void
  /**
   * Settles when the attempt is over, whether it was saved or refused; the form doesn't look at
   * the result.
   */
  onSave: () => Promise<unknown>
  onClose: () => void
}

function Form({ orderDetails, rate, setRate, text, setText, onSave, onClose }: FormProps) {
  // Kept in the form because only its two buttons use it. While it is true, the "later" button is
  // disabled, so the sheet can't be closed during a save.
  const [isSaving, setSaving] = useState(false)
  const { sellerName, model, brand } = orderDetails

  async function save() {
    setSaving(true)
    await onSave()
    // Matters after a refusal, when the form is still there and its buttons must work again. After
    // a success the thanks have taken its place.
    setSaving(false)
  }

  return (
    <View style={styles.content}>
      <AppText accessibilityRole="header" size={18} weight="semi_bold" align="center">
        {translate('sellerProfile.rateModalTitle', { sellerName })}
      </AppText>
      <AppText color={PALETTE.grey_500} align="center">
        {[
          translate('sellerProfile.for'),
          byLanguage(model.enName, model.arName),
          byLanguage(brand.enName, brand.arName),
        ].join(' ')}
      </AppText>
      <StarPicker rate={rate} onChange={setRate} />
      <AppText weight="medium">
        {translate('sellerProfile.writeYourReview')}
        <AppText color={RED_INK}> *</AppText>
      </AppText>
      <AppInput
        testID="inputReview"
        accessibilityLabel={translate('sellerProfile.writeYourReview')}
        multiline
        value={text}
        onChangeText={setText}
        placeholder={translate('sellerProfile.reviewPlaceholder')}
        returnKeyType="next"
        inputStyle={styles.input}
      />
      <View style={styles.buttons}>
        <AppButton
          testID="btnAddReview"
          title={translate('sellerProfile.addReview')}
          disabled={rate === 0 || text === ''}
          loading={isSaving}
          onPress={save}
          style={styles.half}
        />
        <AppButton
          testID="btnLater"
          title={translate('sellerProfile.later')}
          variant="outline"
          disabled={isSaving}
          onPress={onClose}
          style={styles.half}
        />
      </View>
    </View>
  )
}

/**
 * Takes the form's place in the same sheet. Its button runs the same close as "later", so the next
 * opening starts with an empty form.
 */
const Thanks = ({ onClose }: { onClose: () => void }) => (
  <View style={[styles.content, styles.centred]}>
    <AppImage source={Images.checklistImage} style={styles.picture} />
    <AppText accessibilityRole="header" size={18} weight="semi_bold" align="center">
      {translate('sellerProfile.feedback')}
    </AppText>
    <AppText color={PALETTE.grey_500} align="center">
      {translate('sellerProfile.feedBackDesc')}
    </AppText>
    <AppButton testID="btnGotIt" title={translate('sellerProfile.gotIt')} onPress={onClose} />
  </View>
)

/**
 * The sheet has a minimum height for each of its two states, 52% for the form and 40% for the
 * shorter thanks.
 */
const styles = StyleSheet.create({
  form: { minHeight: '52%', borderTopStartRadius: 20, borderTopEndRadius: 20 },
  thanks: { minHeight: '40%', borderTopStartRadius: 20, borderTopEndRadius: 20 },
  content: {
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(20),
    paddingBottom: verticalScale(20),
  },
  centred: { alignItems: 'center' },
  input: { minHeight: verticalScale(96), textAlignVertical: 'top' },
  buttons: { flexDirection: 'row', gap: horizontalScale(12) },
  half: { flex: 1, width: 'auto' },
  picture: { width: 60, height: 60, borderRadius: 30 },
})
