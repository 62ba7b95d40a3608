import { mobileNumberError } from './mobileNumber'

test.each([
  ['', 'required', 'required'],
  ['050000001', 'mobile10digits', undefined],
  ['0500000011', undefined, undefined],
  ['0600000011', 'mobileStartWith', undefined],
  ['05000000112', 'mobile10digits', undefined],
  ['050000001123', 'mobile10digits', 'mobile11digits'],
])('the number "%s" is told "%s" in production, "%s" elsewhere', (number, production, elsewhere) => {
  expect(mobileNumberError(number, true)).toBe(production)
  expect(mobileNumberError(number, false)).toBe(elsewhere)
})
