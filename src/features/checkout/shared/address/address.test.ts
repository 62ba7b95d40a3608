/*
 * Checks the rules for an address and the search for cities, the latter against the app's own
 * list.
 */
import { CITIESARRAY } from '#/constants/cities'

import { addressErrors, isAddressComplete } from './address'
import { cityNameFor, findCities } from './cities'

/**
 * Breaks no rule, so the errors in a case come from its changes alone.
 */
const GOOD = { street: 'Olaya', district: 'X', city: 'Riyadh', postal_code: '12345' }
/**
 * One character above the limit of 100.
 */
const LONG = 'x'.repeat(101)

test.each([
  [{}, {}, true],
  [{ street: 'Olay' }, { street: 'addressShouldMoreThan5char' }, false],
  [{ street: '', district: '' }, { street: 'required', district: 'required' }, false],
  [
    { postal_code: '1234', city: '' },
    { postal_code: 'postalCodeshouldMoreThan5char', city: 'required' },
    false,
  ],
  // Too long for the form, but no reason to hold the buyer up.
  [{ street: LONG }, { street: 'addressShouldBeLessThan100Char' }, true],
])('an address with %j', (changes, errors, isComplete) => {
  const address = { ...GOOD, ...changes }
  // Fields without an error are present as undefined, which toEqual ignores, so an empty object
  // stands for no errors.
  expect(addressErrors(address)).toEqual(errors)
  expect(isAddressComplete(address)).toBe(isComplete)
})

test.each([
  ['je', 'Jeddah', 'Jeddah'],
  ['جد', 'Jeddah', 'جدة'],
  ['ظهران ا', 'Dhahran Aljanoub', ' ظهران الجنوب'],
])('a search for "%s" finds %s, and offers it as "%s"', (text, name, offered) => {
  // Only the first hit is looked at, so the order of the results matters too.
  const [city] = findCities(CITIESARRAY, text)
  expect(city?.name_en).toBe(name)
  expect(cityNameFor(city!, text)).toBe(offered)
})
