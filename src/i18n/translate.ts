import type { TranslationKey, Value, Values } from './keys'

export type Language = 'ar' | 'en'

type Table = { readonly [name: string]: string | Table }

/** Only the active language's table is loaded. */
const tables: Record<Language, () => Table> = {
  ar: () => (require('./ar') as typeof import('./ar')).ar,
  en: () => (require('./en') as typeof import('./en')).en,
}

let active: Language = 'ar'
let table: Table = {}

/** Fixed until the app restarts. */
export const language = () => active

export function loadTexts(chosen: Language) {
  table = tables[chosen]()
  active = chosen
}

/** An undefined value leaves its placeholder empty. */
export function translate<Key extends TranslationKey>(key: Key, ...[values]: Values<Key>): string {
  const text = translateCode(key)
  return values ? fill(text, values) : text
}

/** For a key made from a server value. An unknown key is returned as it is. */
export function translateCode(key: string): string {
  let found: string | Table | undefined = table
  for (const name of key.split('.')) found = typeof found === 'object' ? found[name] : undefined
  return typeof found === 'string' ? found : key
}

const fill = (text: string, values: Record<string, Value>) =>
  text.replace(/{{(\w+)}}/g, (_, name: string) => String(values[name] ?? ''))

/** Formats a number with thousands separators, the same in both languages: 1,234.50. */
export const formatNum = (value: number, { precision = 2 } = {}) =>
  Number.isSafeInteger(value)
    ? grouped(value) + (precision > 0 ? `.${'0'.repeat(precision)}` : '')
    : value.toLocaleString('en-US', { minimumFractionDigits: precision, maximumFractionDigits: precision })

/** Formats a number with thousands separators, and no more decimals than it has: 1,234.5. */
export const formatAmount = (value: number) =>
  Number.isSafeInteger(value) ? grouped(value) : value.toLocaleString('en-US', { maximumFractionDigits: 2 })

/** Most prices are whole, and the first use of the system's number formats takes long. */
const grouped = (value: number) => String(value).replace(/\B(?=(\d{3})+$)/g, ',')
