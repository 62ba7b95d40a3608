/*
 * Sends scroll events to a carousel of three items and reads the outcome from the calls to
 * `onChange` and from the lit dot. An item is 90 wide with a gap of 10, so the item at index 2
 * starts at offset 200.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'

import { AppText } from './AppText'
import { Carousel } from './Carousel'

type Props = { index?: number; onChange?: (index: number) => void; hasDotButtons?: boolean }

const carousel = (props: Props) => (
  <Carousel
    {...props}
    data={['One', 'Two', 'Three']}
    renderItem={(name) => <AppText>{name}</AppText>}
    itemWidth={90}
    gap={10}
    dots={{ currentStyle: { width: 24 } }}
  />
)

const row = () => screen.UNSAFE_getByType(ScrollView)
const scrollTo = (x: number) => fireEvent.scroll(row(), { nativeEvent: { contentOffset: { x } } })
/**
 * Only the current dot gets the width of 24 from `currentStyle`. The result is -1 if no dot has
 * it.
 */
const litDot = () =>
  screen.getAllByTestId('dot').findIndex(({ props }) => JSON.stringify(props).includes('24'))

test('tells of each item that comes to the front', () => {
  const onChange = jest.fn()
  render(carousel({ onChange }))
  // Divided by 100 and rounded, these give 0, 1, 1 and 2. The item shown already is not reported
  // again, which leaves two calls.
  for (const x of [30, 70, 100, 180]) scrollTo(x)
  expect(onChange.mock.calls).toEqual([[1], [2]])
  expect(litDot()).toBe(2)
})

test('a button that leads on to the last item is not held up by the one on the way', () => {
  const onChange = jest.fn()
  render(carousel({ index: 0, onChange }))
  screen.rerender(carousel({ index: 2, onChange }))
  expect(litDot()).toBe(2)
  scrollTo(100)
  expect(onChange).not.toHaveBeenCalled()
  scrollTo(200)
  // Offset 200 has reached the target, so the swipe back to 110, which rounds to 1, is reported.
  fireEvent(row(), 'scrollBeginDrag')
  scrollTo(110)
  expect(onChange).toHaveBeenLastCalledWith(1)
})

test('a press on a dot scrolls to its item', () => {
  const scroll = jest.spyOn(ScrollView.prototype, 'scrollTo' as never)
  render(carousel({ hasDotButtons: true }))
  fireEvent.press(screen.getByLabelText('3 / 3'))
  expect(scroll).toHaveBeenCalledWith({ x: 200 })
})
