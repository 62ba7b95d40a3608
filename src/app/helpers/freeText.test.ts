import { validateDescriptionAndComment, validateUsername } from './freeText'

test.each([
  ['Call 0512345678', true],
  ['12 34 56', true],
  ['1-2*3"4`5~6', true],
  ['٠٥-٥١', true],
  ['۰۵-۵۱', true],
  ['zero - fiveee', true],
  ['zerofive', false],
  ['صفر.خمسة', true],
  ['me@mail', true],
  ['Installed last week', true],
  ['على الانستا', true],
  ['128 GB, 98 % battery', false],
  ['٢٥٦ جيجا', false],
])('"%s" leads away from the marketplace: %p', (text, expected) => {
  expect(validateDescriptionAndComment(text).haveContactInfo).toBe(expected)
})

test.each([
  ['use my CODE', true],
  ['كود خصم', true],
  ['٧٥ ريال', true],
  ['Like new, with its box', false],
])('"%s" hands out a promotion: %p', (text, expected) => {
  expect(validateDescriptionAndComment(text).havePromoInfo).toBe(expected)
})

test.each([
  ['Sara123456', true],
  ['sara@home', true],
  ['Sara Al Harbi', false],
  // A name may be a word that a text may not hold.
  ['Snapper', false],
])('the name "%s" is refused: %p', (name, refused) => {
  expect(validateUsername(name)).toBe(refused)
})
