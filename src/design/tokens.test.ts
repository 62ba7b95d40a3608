import { PixelRatio } from 'react-native'

function tokensOn(width: number, height: number, density: number) {
  jest.resetModules()
  jest.doMock('#/platform/window', () => ({ windowSize: { width, height } }))
  jest.spyOn(PixelRatio, 'get').mockReturnValue(density)
  return jest.requireActual<typeof import('./tokens')>('./tokens')
}

test('sizes follow the window, and type falls on whole pixels', () => {
  const { horizontalScale, verticalScale, normalizeFontSize } = tokensOn(360, 760, 3)
  expect(horizontalScale(315)).toBeCloseTo(302.4)
  expect(verticalScale(50)).toBeCloseTo(46.8, 2)
  expect(normalizeFontSize(14)).toBe(13)
})

test('boxes that share a row fit into it on any phone', () => {
  for (let width = 320; width <= 440; width++) {
    const { horizontalScale, columnWidth } = tokensOn(width, 812, 3)
    const [row, gap] = [horizontalScale(460), horizontalScale(8)]
    const box = Math.fround(columnWidth(row, 3, gap))
    const taken = [gap, box, gap, box].reduce((sum, part) => Math.fround(sum + Math.fround(part)), box)
    expect(taken).toBeLessThanOrEqual(Math.fround(row))
    expect(row - taken).toBeLessThan(1)
  }
})

test('a device held sideways keeps the upright measures of calcWidth and calcHeight', () => {
  const { horizontalScale, calcWidth, calcHeight } = tokensOn(812, 375, 2)
  expect(horizontalScale(315)).toBeCloseTo(682.08)
  expect([calcWidth(315), calcWidth(), calcHeight()]).toEqual([315, 375, 812])
})
