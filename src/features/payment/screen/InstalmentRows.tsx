import { useMoney } from '#/app/helpers/money'
import { PAYMENT_TYPE } from '#/constants/tables'
import type { Promo } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { canPromoBeApplied } from '#/features/checkout/shared/promo/promo'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { MethodRow } from './MethodRow'
import { methodOf } from './methods'
import type { Offers } from './usePaymentOptions'
import { Tamam } from '../instalments/Tamam'

type Props = {
  method: string
  onSelect: (method: string) => void
  offers: Offers
  /** Tamara's own part of the service fee. */
  fee?: number
  promoCode?: Promo
  /** The buyer has chosen a longer guarantee than the free one that every purchase has. */
  hasGuarantee: boolean
  onNationalId: (nationalId: string | null) => void
}

/** The rows of the instalment providers that take this purchase. */
export function InstalmentRows({ method, onSelect, offers, fee = 0, promoCode, ...props }: Props) {
  const money = useMoney()
  const { paymentProvider, paymentProviderType } = methodOf(method) ?? {}
  const hasOtherCode = promoCode && !canPromoBeApplied(promoCode, paymentProvider, paymentProviderType)
  return (
    <>
      {offers.tamara && (
        <MethodRow
          testID="row_tamara"
          name="Tamara"
          text={translate('3InterestFreePayments')}
          note={method === PAYMENT_TYPE.TAMARA_PAY && fee > 0 ? `+ ${money(fee)}` : undefined}
          logos={[byLanguage(Images.tamaraSpp, Images.tamaraSppAr)]}
          isSelected={method === PAYMENT_TYPE.TAMARA_PAY}
          onPress={() => onSelect(PAYMENT_TYPE.TAMARA_PAY)}
        >
          {hasOtherCode && <Warning text={translate('tamraLimtWarning')} />}
        </MethodRow>
      )}
      {offers.tabby && (
        <MethodRow
          testID="row_tabby"
          name="Tabby"
          text={translate('4InterestFreePayments')}
          logos={[Images.tabbyIcon]}
          isSelected={method === PAYMENT_TYPE.TABBY_PAY}
          onPress={() => onSelect(PAYMENT_TYPE.TABBY_PAY)}
        >
          {hasOtherCode && <Warning text={translate('tabbyLimtWarning')} />}
        </MethodRow>
      )}
      {offers.tamam && (
        <Tamam
          paymentMethod={method}
          onSelect={() => onSelect(PAYMENT_TYPE.TAMAM_PAY)}
          onComplete={props.onNationalId}
        >
          {props.hasGuarantee && <Warning text={translate('tamamGuaranteeWarning')} />}
        </Tamam>
      )}
    </>
  )
}

const Warning = ({ text }: { text: string }) => (
  <AppText accessibilityRole="alert" size={12} color={RED_INK}>
    {text}
  </AppText>
)
