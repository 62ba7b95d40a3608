import { card, PAYMENT_TYPE } from '#/constants/tables'
import { Images } from '#/design/images'

import { MethodRow } from './MethodRow'
import { CardForm } from '../cards/CardForm'
import type { CardFormState } from '../cards/useCardForm'

type Props = {
  method: string
  onSelect: (method: string) => void
  form: CardFormState
  /** Which of the two are offered. */
  mada?: boolean
  visa?: boolean
}

const ROWS = [
  { key: 'mada', method: PAYMENT_TYPE.MADA_PAY, name: 'mada', logos: [Images.mada] },
  {
    key: 'visa',
    method: PAYMENT_TYPE.VISA_MASTER_PAY,
    name: 'Visa, Mastercard',
    logos: card.map(({ icon_name }) => Images[icon_name]),
  },
] as const

/** The two rows for cards. The selected one opens the card's form, empty each time. */
export function CardRows({ method: selected, onSelect, form, ...offers }: Props) {
  return ROWS.filter(({ key }) => offers[key] !== false).map(({ key, method, name, logos }) => (
    <MethodRow
      key={key}
      testID={`row_${key}`}
      name={name}
      text={name}
      logos={[...logos]}
      isSelected={selected === method}
      onPress={() => {
        if (selected === method) return
        form.reset()
        onSelect(method)
      }}
    >
      <CardForm form={form} isMada={key === 'mada'} />
    </MethodRow>
  ))
}
