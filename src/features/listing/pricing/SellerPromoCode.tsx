/*
 * Lets the seller apply a promo code or remove the one that holds. The store decides which is
 * shown: with a promo in the selling draft it is the valid code, otherwise the input. Applying
 * dispatches a request, and its outcome returns through the store as a promo, a message or the end
 * of loading. The input keeps local state just to tell which text an answer belongs to.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useMoney } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { failValidateOnlyPromoCode, requestValidateOnlyPromoCode } from '#/data/actions'
import type { Promo } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { ICONS, PressedIcon } from '#/design/AppIcon'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'

import { CollapsibleHeader } from '../kit/CollapsibleHeader'

/** Where a seller enters a promo code. One that holds stays with the listing until it is deleted. */
export function SellerPromoCode({ title = translate('recommendedPrice.enterDiscount') }) {
  // The two branches are different components, so the input is mounted afresh after a promo is
  // removed, with an empty field and no old error.
  const { promo } = useParam('selling')
  return (
    <CollapsibleHeader title={title} source={Images.iconTag} style={styles.header}>
      {promo ? <ValidCode promo={promo} /> : <CodeField />}
    </CollapsibleHeader>
  )
}

function CodeField() {
  const dispatch = useDispatch()
  const isChecking = useParam('validatePromoCodeLoading')
  // Tells a refused code from a request that ended without a verdict; the two get different
  // messages below.
  const isUnknown = useParam('promoCodeMessage')?.status === 'failed'
  const [code, setCode] = useState('')
  /** The code that the last answer is about. */
  const [sent, setSent] = useState('')
  // An error shows only if this field has sent something, the text is still the same and loading
  // has ended. Send ABC and type ABCD, and the message disappears; go back to ABC and it returns.
  // A message left in the store from earlier stays hidden, because sent starts empty.
  const isAnswered = sent !== '' && sent === code && !isChecking

  function apply() {
    // Blank input sends no request and leaves the last answer as it was.
    if (!code.trim()) return
    // Kept untrimmed, unlike the code in the request, because it is compared with the raw text of
    // the field. Were it trimmed, an answer to a code typed with a trailing space would never
    // show.
    setSent(code)
    dispatch(requestValidateOnlyPromoCode(code.trim(), 'Seller'))
    mixpanel.track(MixpanelParams.Apply_Promo_Listing_Selling_Details)
  }

  return (
    <View>
      <View style={styles.row}>
        <AppInput
          testID="inputCoupon"
          accessibilityLabel={translate('recommendedPrice.enterDiscount')}
          placeholder={translate('recommendedPrice.enterDiscount')}
          value={code}
          onChangeText={setCode}
          returnKeyType="done"
          containerStyle={styles.input}
        />
        <AppButton
          testID="btnApply"
          variant="outline"
          title={translate('apply')}
          loading={isChecking}
          onPress={apply}
          style={styles.apply}
        />
      </View>
      {isAnswered && (
        <AppText testID="txtPromoCodeNotFound" accessibilityRole="alert" size={13} color={RED_INK}>
          {translate(isUnknown ? 'couldNotFindPromo' : 'noAnswer')}
        </AppText>
      )}
    </View>
  )
}

/**
 * The kind of promo decides the figure: a percentage of 10 reads as 10%, and any other kind shows
 * its discount as money. The bin only dispatches; this view goes away once the store no longer
 * holds the promo.
 */
function ValidCode({ promo }: { promo: Promo }) {
  const dispatch = useDispatch()
  const money = useMoney()
  return (
    <View>
      <View style={styles.valid}>
        <Image source={Images.iconTag} style={styles.icon} />
        <AppText testID="txtValidPromoCode" weight="medium" style={styles.text}>
          {translate('promoCodeIsValid')}
        </AppText>
        <PressedIcon
          testID="btnDeletePromo"
          name={ICONS.trash}
          size={18}
          color={COLORS.red}
          accessibilityLabel={translate('delete')}
          onPress={() => dispatch(failValidateOnlyPromoCode())}
        />
      </View>
      <AppText testID="txtDiscount" size={13}>
        {`${translate('discountCode')} `}
        {promo.promoType === 'Percentage' ? `${promo.percentage}%` : money(promo.discount)}
      </AppText>
    </View>
  )
}

/**
 * The text takes all the room between the tag and the bin, which pushes the bin to the far end of
 * the row.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 0 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: horizontalScale(8) },
  input: { flex: 1 },
  apply: { width: horizontalScale(90), height: verticalScale(46), alignSelf: 'flex-start', borderRadius: 4 },
  valid: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    marginBottom: verticalScale(8),
    paddingStart: horizontalScale(12),
    borderRadius: 6,
    backgroundColor: COLORS.babyGreen,
  },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
  text: { flex: 1 },
})
