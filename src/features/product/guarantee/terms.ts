import { byLanguage } from '#/i18n/byLanguage'
import type { PlainKey } from '#/i18n/keys'

type Words = { text: PlainKey; isMarked?: boolean }

const plain = (text: PlainKey): Words => ({ text })
const marked = (text: PlainKey): Words => ({ text, isMarked: true })

const payments = [
  plain('moneyBackGuarantee.moneyBackGuarantee2.moneyBackGuaranteePart1'),
  marked('moneyBackGuarantee.moneyBackGuarantee2.moneyBackGuaranteePart2'),
  plain('moneyBackGuarantee.moneyBackGuarantee2.moneyBackGuaranteePart3'),
  marked('moneyBackGuarantee.moneyBackGuarantee2.moneyBackGuaranteePart4'),
  marked('moneyBackGuarantee.moneyBackGuarantee2.moneyBackGuaranteePart5'),
]
const match = [
  plain('moneyBackGuarantee.moneyBackGuarantee3.moneyBackGuaranteePart1'),
  marked('moneyBackGuarantee.moneyBackGuarantee3.moneyBackGuaranteePart2'),
  plain('moneyBackGuarantee.moneyBackGuarantee3.moneyBackGuaranteePart3'),
  plain('moneyBackGuarantee.moneyBackGuarantee3.moneyBackGuaranteePart4'),
]
const refund = [
  plain('moneyBackGuarantee.moneyBackGuarantee4.moneyBackGuaranteePart1'),
  marked('moneyBackGuarantee.moneyBackGuarantee4.moneyBackGuaranteePart2'),
  plain('moneyBackGuarantee.moneyBackGuarantee4.moneyBackGuaranteePart3'),
]

/** What the marketplace promises each buyer. In Arabic the second sentence already speaks of the refund. */
export const buyerPromises = byLanguage([payments, match, refund], [payments, match])

export const realEstatePromises = [
  'dorvaneNoteOne',
  'dorvaneNoteTow',
  'dorvaneNoteTree',
  'dorvaneNoteFour',
] as const satisfies PlainKey[]
