import { accountHolderError, ibanDigits, ibanError, withoutPrefix } from './iban'

const SAUDI = '0380000000608010167519'
const EMIRATI = '070331234567890123456'

test.each([
  ['', 'SA', 'required'],
  [SAUDI, 'SA', undefined],
  [EMIRATI, 'AE', undefined],
  [SAUDI, 'AE', 'validateIBAN'],
  [EMIRATI, 'SA', 'validateIBAN'],
  [SAUDI.replace('03', '30'), 'SA', 'validateIBAN'],
  [SAUDI.slice(0, 20), 'SA', 'IBANshouldHave22numberCharacter'],
  [`SA${SAUDI.slice(0, 20)}`, 'SA', 'first2CannotBeSA'],
  [`${SAUDI.slice(0, -1)}٩`, 'SA', 'IBANshouldNotContainArabicCharacters'],
] as const)('the account number "%s" behind %s: %s', (typed, prefix, error) => {
  expect(ibanError(typed, prefix)).toBe(error)
})

test.each([
  ['', 'required'],
  ['Ali', 'shouldMoreThan5char'],
  ['Sara Omar ', undefined],
  ['سارة عمر', undefined],
  ['Sara  Omar', 'invalidIBAN'],
  [' Sara Omar', 'invalidIBAN'],
  ['Sara-Omar', 'invalidIBAN'],
  ['Sara Omar 2', 'invalidIBAN'],
  // Long runs of letters must not keep the check busy.
  [`${'a'.repeat(60)}1`, 'invalidIBAN'],
])('the account holder "%s": %s', (name, error) => expect(accountHolderError(name)).toBe(error))

test('the field shows digits alone, in one script', () => {
  expect(ibanDigits('sa٠٣80-00')).toBe('038000')
  expect(withoutPrefix(`SA${SAUDI}`)).toBe(SAUDI)
})
