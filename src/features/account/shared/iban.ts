import { isValidIBAN } from 'ibantools'

import { toEnglishNumber } from '#/app/helpers/digits'
import type { PlainKey } from '#/i18n/keys'

/** The country code that stands before an account number. The form shows it, and takes only the rest. */
export type IbanPrefix = 'SA' | 'AE'

export const ibanPrefix = (isNonSaudiBank: boolean | undefined): IbanPrefix => (isNonSaudiBank ? 'AE' : 'SA')

/** An IBAN without its country code. */
export const withoutPrefix = (iban = '') => iban.replace(/^(SA|AE)/i, '')

/** What the field shows of a typed text, and what is sent behind the prefix. */
export const ibanDigits = (typed: string) => toEnglishNumber(typed)

const ENDS_ARABIC = /[\u0621-\u064A\u0660-\u0669]$/
const IS_LONG_ENOUGH = /[A-Za-z0-9]{21}$/

/** The first rule that a typed account number breaks. It is checked as typed: the field shows less of it. */
export function ibanError(typed: string, prefix: IbanPrefix): PlainKey | undefined {
  if (!typed) return 'required'
  if (ENDS_ARABIC.test(typed)) return 'IBANshouldNotContainArabicCharacters'
  if (typed.startsWith('SA')) return 'first2CannotBeSA'
  if (!IS_LONG_ENOUGH.test(typed)) return 'IBANshouldHave22numberCharacter'
  if (!isValidIBAN(prefix + ibanDigits(typed))) return 'validateIBAN'
  return undefined
}

/** Words of letters, one space after each at most. */
const NAME = /^[a-zA-Z\u0621-\u064A]+(\s[a-zA-Z\u0621-\u064A]+)*\s?$/

export function accountHolderError(name: string): PlainKey | undefined {
  if (!name) return 'required'
  if (name.length < 5) return 'shouldMoreThan5char'
  return NAME.test(name) ? undefined : 'invalidIBAN'
}
