import { accountHolderError, ibanDigits, ibanError } from '../bank/iban'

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
] as const)('the account number "%s" behind %s: %s', (digits, prefix, error) => {
  expect(ibanError(digits, prefix)).toBe(error)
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

test.each([
  'SA03 8000 0000 6080 1016 7519',
  ' sa0380000000608010167519\n',
  '٠٣٨٠٠٠٠٠٠٠٦٠٨٠١٠١٦٧٥١٩',
  `${SAUDI}7`,
])('"%s" becomes the digits behind the country code', (typed) => expect(ibanDigits(typed)).toBe(SAUDI))
