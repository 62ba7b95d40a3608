import type { Subject } from '#/data/paymentState'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

import { useIsChecking } from '../shared/settle'

type Props = {
  subject: Subject
  /** The pay button was pressed: nothing that decides the sum may change until it can be pressed again. */
  isPaying?: boolean
}

/** Covers a screen that pays, also while the marketplace is asked whether it is paid. Going back starts nothing anew. */
export function PaymentCheck({ subject, isPaying = false }: Props) {
  const isChecking = useIsChecking(subject)
  return (
    <VelmoLoader
      isVisible={isChecking || isPaying}
      text={translate(isPaying && !isChecking ? 'paymentUnderWay' : 'checkingPayment')}
      onBack={() => goBack()}
    />
  )
}
