jest.mock('./direction', () => ({ isRTL: true }))

/** An Arabic row 1000 wide, of which 300 are visible. */
const ROW = { visible: 300, whole: 1000 }

test.each([
  ['android', 600],
  ['ios', 100],
] as const)('an Arabic row on %s is scrolled as that system counts', (system, x) => {
  jest.isolateModules(() => {
    jest.requireActual('react-native').Platform.OS = system
    const { middleOf, scrolledFromStart, scrollTarget } = jest.requireActual('./scrolling')
    const [contentSize, layoutMeasurement] = [{ width: ROW.whole }, { width: ROW.visible }]
    expect(scrollTarget(100, ROW)).toBe(x)
    expect(scrolledFromStart({ contentOffset: { x }, contentSize, layoutMeasurement })).toBe(100)
    // This item lies 225 to 275 from the right end of the row.
    expect(middleOf({ x: 725, width: 50 }, ROW)).toBe(x)
  })
})
