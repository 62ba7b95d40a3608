import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { useCurrency } from '#/app/helpers/money'
import { CheckBox } from '#/design/CheckBox'
import type { ModalizeRef } from '#/design/Modalize'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import type { ListingGrade } from '#/features/product/shared/condition'
import { ProductCondition } from '#/features/product/shared/ProductCondition'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

import { ListingStep } from '../../kit/ListingStep'
import { PostingLoader } from '../../kit/PostingLoader'
import { SellingBenefitsSheet } from '../SellingBenefits'
import { AnswersLoading, AnswersRecap } from './AnswersRecap'
import { editAnswers, editPrice } from './edit'
import { EditableHeader } from './EditableHeader'
import { PayoutDetails, PriceDetails } from './PriceDetails'
import { useConfirmation } from './useConfirmation'

/** The last look at a listing: what the device is like, what the seller gets, and what they agree to. */
export function PriceConfirmation() {
  const { draft, recap, payout, condition, isLastStep, addProduct } = useConfirmation()
  const showsPayoutOnly = useSetting('Show_payouts_only_to_sellers')
  const [isDeciding, setDeciding] = useState(false)
  const benefits = useRef<ModalizeRef>(null)
  const consents = useConsents(showsPayoutOnly, payout.data, draft.isBiddingProduct)
  const grade = draft.recommendedPrice?.condition as ListingGrade | undefined

  async function confirm() {
    setDeciding(true)
    await addProduct()
    setDeciding(false)
  }

  return (
    <>
      <ListingStep
        testID="screenSellNowPriceConfirmation"
        title={translate('priceConfirmation.title')}
        stage={5}
        style={styles.content}
        next={{
          // The seller agrees to the payout, which has to be known for that.
          disabled: !consents.every(({ checked }) => checked) || payout.data === undefined,
          loading: isDeciding,
          onNext: confirm,
          nextTitle: isLastStep ? translate('priceConfirmation.postProduct') : undefined,
        }}
        sheets={<SellingBenefitsSheet sheet={benefits} />}
      >
        <View testID="scrollViewPriceConfirmation" style={styles.section}>
          <EditableHeader title={translate('priceConfirmation.deviceStatus')} onEdit={editAnswers} />
          {recap.isLoading ? (
            <AnswersLoading count={draft.questionAnswers?.length ?? 0} />
          ) : (
            <AnswersRecap rows={recap.data?.rows ?? []} />
          )}
        </View>
        {condition && (
          <ProductCondition
            productConditionTrack={{ condition: grade }}
            conditionDetails={{ ...condition, source: 'Listing' }}
          />
        )}
        <View style={styles.section}>
          <EditableHeader
            title={translate('priceConfirmation.devicePrice')}
            onEdit={() => editPrice(draft)}
          />
          {showsPayoutOnly ? (
            <PayoutDetails
              payout={payout}
              isMinimum={draft.isBiddingProduct ?? false}
              showBenefits={() => benefits.current?.open()}
            />
          ) : (
            <PriceDetails price={draft.sell_price ?? 0} payout={payout} />
          )}
        </View>
        <View style={styles.consents}>
          {consents.map(({ text, checked, disabled, toggle }) => (
            <CheckBox
              key={text}
              testID="chkboxPrivacyPolicy"
              label={{ text, testID: 'txtPrivacyPolicy' }}
              checked={checked}
              disabled={disabled}
              onChange={toggle}
            />
          ))}
        </View>
      </ListingStep>
      <VelmoLoader
        isVisible={isDeciding || recap.isLoading}
        isReading={!isDeciding}
        // Until the listing is on its way, the seller may still change it.
        onBack={() => goBack()}
      />
      <PostingLoader />
    </>
  )
}

/** What the seller has to agree to. It is agreed word by word: another payout needs a new tick. */
function useConsents(showsPayoutOnly: boolean, payout: number | undefined, isBidding = false) {
  const [agreed, setAgreed] = useState<readonly string[]>([])
  const currency = useCurrency()
  const earning = translate(isBidding ? 'acceptPrivacy.privacy5' : 'acceptPrivacy.privacy3', {
    price: payout ?? '–',
    currency,
  })
  const texts = showsPayoutOnly
    ? [
        translate('acceptPrivacy.privacy1'),
        translate('acceptPrivacy.privacy2'),
        earning,
        translate('acceptPrivacy.privacy4'),
      ]
    : // The text is broken for a narrower place.
      [translate('priceConfirmation.privacyPolicy1').replaceAll('\n', ' ')]

  return texts.map((text) => ({
    text,
    checked: agreed.includes(text),
    disabled: text === earning && payout === undefined,
    toggle: (checked: boolean) =>
      setAgreed((before) => (checked ? [...before, text] : before.filter((entry) => entry !== text))),
  }))
}

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(20),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
  section: { borderWidth: 1, borderRadius: 8, borderColor: COLORS.border },
  consents: {
    gap: verticalScale(4),
    paddingHorizontal: horizontalScale(14),
    paddingVertical: verticalScale(8),
    borderRadius: 8,
    backgroundColor: COLORS.aliceBlue,
  },
})
