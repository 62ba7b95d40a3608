import type { PriceLabel } from '#/data/records'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Look = {
  label: PriceLabel
  /** Stems of the test identifiers. */
  testIDs: { icon: string; lines: string }
  title: string
  subtitle: string
  icon: number
  ink: string
  /** Its part of the scale. */
  bar: string
  marker: number
  lines: [string, string]
}

const TEAL = '#0E8484' // the brand's teal is too pale for text

/** Each label of a price, as the editor draws it. */
export const priceLooks = (): Look[] => [
  {
    label: 'Excellent',
    testIDs: { icon: 'iconExcellentPrice', lines: 'txtExcellentPrice' },
    title: translate('priceExcellent'),
    subtitle: translate('subPriceExcellent'),
    icon: Images.excellentPrice,
    ink: GREEN_INK,
    bar: COLORS.green,
    marker: Images.priceExcellent,
    lines: [translate('titleExcellentP1'), translate('titleExcellentP2')],
  },
  {
    label: 'Fair',
    testIDs: { icon: 'iconFairPrice', lines: 'txtFairPrice' },
    title: translate('priceFair'),
    subtitle: translate('subPriceFair'),
    icon: Images.fairIcon,
    ink: TEAL,
    bar: COLORS.secondaryGreen,
    marker: Images.fair,
    lines: [translate('titleFairP1'), translate('titleFairP2')],
  },
  {
    label: 'FairExpensive',
    testIDs: { icon: 'iconExpensivePrice', lines: 'txtExpensivePrice' },
    title: translate('fairExpensive'),
    subtitle: translate('subFairExpensivePrice'),
    icon: Images.expensive,
    ink: RED_INK,
    bar: '#FBC4C4',
    marker: Images.expensive,
    lines: [translate('titleExpensiveP1'), translate('titleExpensiveP2')],
  },
  {
    label: 'Above',
    testIDs: { icon: 'iconAbovePrice', lines: 'txtAbovePrice' },
    title: translate('priceAboveMarket'),
    subtitle: translate('subAbove'),
    icon: Images.above,
    ink: RED_INK,
    bar: '#F78D8D',
    marker: Images.above,
    lines: [translate('aboveMarketP1'), translate('aboveMarketP2')],
  },
  {
    label: 'Expensive',
    testIDs: { icon: 'iconHighestPrice', lines: 'txtHighestPrice' },
    title: translate('priceExpensive'),
    subtitle: translate('subPriceExpensive'),
    icon: Images.expensive,
    ink: RED_INK,
    bar: COLORS.red,
    marker: Images.priceExpensive,
    lines: [translate('highestP1'), translate('highestP2')],
  },
]

export const lookOf = (label: PriceLabel) => priceLooks().find((look) => look.label === label)!
