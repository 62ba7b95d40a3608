/*
 * Tests the share and report menu on its own, without the app around it, against a test
 * marketplace that is started afresh before each test. `openMenu` draws the component and opens
 * its menu, and the tests then press the entries and check the requests and callbacks.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Share } from 'react-native'

import { loadTexts } from '#/i18n/translate'

import { ReportListing } from './ReportListing'
import { control, startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(() => {
  loadTexts('en')
  marketplace = startMarketplace()
})

function openMenu(props: Partial<Parameters<typeof ReportListing>[0]> = {}) {
  const [product] = marketplace.state.products
  // An infinite `gcTime` sets no clean-up timer for unused queries, so none is left pending when a
  // test ends.
  render(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })}>
      <ReportListing productId={product!.id} {...props} />
    </QueryClientProvider>,
  )
  fireEvent.press(screen.getByTestId('btnMenu'))
}

test.each([true, false])('tells its owner whether the report was accepted: %s', async (isAccepted) => {
  const requests = jest.spyOn(global, 'fetch')
  if (!isAccepted) await control(marketplace, 'fault', { path: 'product/report', status: 502, body: {} })
  const onListingComplete = jest.fn()
  openMenu({ onListingComplete })
  fireEvent.press(screen.getByTestId('btnReport'))
  fireEvent.press(await screen.findByTestId('btnSendReport'))
  await screen.findByText(isAccepted ? 'Report was sent successfully' : 'Something went wrong')
  // Comparing the whole call list proves a single call with a single argument.
  expect(onListingComplete.mock.calls).toEqual([[isAccepted]])
  const [, sent] = requests.mock.calls.find(([url]) => String(url).includes('product/report'))!
  // Nothing was chosen or typed and no `userId` was passed, so both are sent as empty strings.
  expect(JSON.parse(String(sent?.body))).toEqual({ reason: '', userId: '' })
})

test('a reported product can still be shared', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'dismissedAction' })
  openMenu({ disabled: true, sharingData: { icon: '', title: 'O8' } })
  // The press on the disabled entry must do nothing, which also leaves the menu open for the share
  // button.
  fireEvent.press(screen.getByTestId('btnReport'))
  expect(screen.queryByTestId('modalReport')).toBeNull()
  fireEvent.press(screen.getByTestId('btnShare'))
  await waitFor(() => expect(share).toHaveBeenCalledTimes(1))
  expect(share.mock.calls[0]![0]).toMatchObject({ title: 'O8' })
})
