/*
 * Checks that the search matches from the start of the English or Arabic name, whatever the case:
 * "ri" finds Riyadh but not Al Riyan.
 */
import { findRules } from './deliveryCity'

const RULES = [
  { to: 'Riyadh', to_ar: 'الرياض', expected_delivery_time: 1 },
  { to: 'Jeddah', to_ar: 'جدة', expected_delivery_time: 3 },
  { to: 'Al Riyan', to_ar: 'الريان', expected_delivery_time: 4 },
]

test.each([
  ['', ['Riyadh', 'Jeddah', 'Al Riyan']],
  ['ri', ['Riyadh']],
  ['الري', ['Riyadh', 'Al Riyan']],
  ['ياض', []],
  ['x', []],
])('%p finds %p', (text, found) => {
  expect(findRules(RULES, text).map(({ to }) => to)).toEqual(found)
})
