/*
 * Checks the phones' scroll arithmetic for a row that runs from right to left, with `isRTL` mocked
 * as true.
 */
import { middleOf, scrolledFromStart, scrollTarget } from './scrolling'

jest.mock('./direction', () => ({ isRTL: true }))

test('an Arabic row is scrolled by its distance from the left, as React Native counts on both systems', () => {
  const row = { visible: 300, whole: 1000 }
  const scrolled = {
    contentOffset: { x: 600, y: 0 },
    contentSize: { width: row.whole, height: 100 },
    layoutMeasurement: { width: row.visible, height: 100 },
  }
  // 1000 - 300 - 100 = 600, and back again 1000 - 300 - 600 = 100. The item's middle gives 725 +
  // (50 - 300) / 2 = 600.
  expect(scrollTarget(100, row)).toBe(600)
  expect(scrolledFromStart(scrolled as never)).toBe(100)
  // This item lies 225 to 275 from the right end of the row.
  expect(middleOf({ x: 725, width: 50 }, row)).toBe(600)
})
