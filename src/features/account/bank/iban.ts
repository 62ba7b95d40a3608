import { isValidIBAN } from 'ibantools'

import { toEnglishNumber } from '#/app/helpers/digits'
import type { PlainKey } from '#/i18n/keys'

/** The country code that stands before an account number. The form shows it, and takes only the rest. */
type IbanPrefix = 'SA' | 'AE'

export const ibanPrefix = (isNonSaudiBank: boolean | undefined): IbanPrefix => (isNonSaudiBank ? 'AE' : 'SA')

/** An IBAN without its country code. */
export const withoutPrefix = (iban = '') => iban.replace(/^(SA|AE)/i, '')

const LONGEST = 22

/** What the field keeps of a typed or pasted text: the digits behind the country code, also of "SA03 8000 …". */
export const ibanDigits = (typed: string) => toEnglishNumber(typed).slice(0, LONGEST)

const SHORTEST = 21

/** The first rule that the digits behind the prefix break. */
export function ibanError(digits: string, prefix: IbanPrefix): PlainKey | undefined {
  if (!digits) return 'required'
  if (digits.length < SHORTEST) return 'IBANshouldHave22numberCharacter'
  if (!isValidIBAN(prefix + digits)) return 'validateIBAN'
  return undefined
}

/** Words of letters, one space after each at most. */
const NAME = /^[a-zA-Z\u0621-\u064A]+(\s[a-zA-Z\u0621-\u064A]+)*\s?$/

export function accountHolderError(name: string): PlainKey | undefined {
  if (!name) return 'required'
  if (name.length < 5) return 'shouldMoreThan5char'
  return NAME.test(name) ? undefined : 'invalidIBAN'
}
