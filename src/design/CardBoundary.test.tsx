/*
 * Renders lists in which one card throws, to check that its boundary drops that card alone,
 * reports the error once and tries again with the cell's next record.
 */
import { render, screen } from '@testing-library/react-native'

import { serviceCalls } from '#/platform/recorder'

import { AppText } from './AppText'
import { CardBoundary } from './CardBoundary'

type Device = { name?: string }

/**
 * Throws for a device without a name: the `!` only quiets the type checker and does nothing at run
 * time.
 */
const Card = ({ device }: { device: Device }) => <AppText>{device.name!.toUpperCase()}</AppText>

/** Like a recycling list: each cell keeps its place and gets other records. */
const list = (...devices: Device[]) => (
  <>
    {devices.map((device, cell) => (
      <CardBoundary key={cell} record={device}>
        <Card device={device} />
      </CardBoundary>
    ))}
  </>
)

const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children)

test('a card that fails to render is left out until its cell shows another record', () => {
  jest.spyOn(console, 'error').mockImplementation() // React tells of each error too
  const broken = {}
  render(list({ name: 'a' }, broken, { name: 'b' }))
  expect(shown()).toEqual(['A', 'B'])
  expect(serviceCalls).toEqual([expect.objectContaining({ service: 'crash', call: 'recordError' })])

  // The keys are cell indexes, so the middle boundary stays mounted with its error and shows C
  // only because its record changed.
  screen.rerender(list(broken, { name: 'c' }, { name: 'd' }))
  expect(shown()).toEqual(['C', 'D'])
})
