import { fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'

import { AppText } from './AppText'
import { Carousel } from './Carousel'

const carousel = (props: { index?: number; onChange?: (index: number) => void }) => (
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
const litDot = () =>
  screen.getAllByTestId('dot').findIndex(({ props }) => JSON.stringify(props).includes('24'))

test('tells of each item that comes to the front', () => {
  const onChange = jest.fn()
  render(carousel({ onChange }))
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
  fireEvent(row(), 'scrollBeginDrag')
  scrollTo(110)
  expect(onChange).toHaveBeenLastCalledWith(1)
})
