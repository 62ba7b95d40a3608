import AsyncStorage from '@react-native-async-storage/async-storage'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import type { Product } from '#/data/records'
import { createAppStore } from '#/data/store'
import { loadTexts } from '#/i18n/translate'
import type { Navigation } from '#/navigation/params'

import { VelmoNowModal } from './VelmoNowModal'
import { startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const hide = jest.fn()
const type = jest.fn()

function draw(warning = '') {
  loadTexts('en')
  render(
    <Provider store={createAppStore()}>
      <VelmoNowModal
        velmoNowModalVisable
        setVelmoNowModalVisableModalFalse={hide}
        bidValue="1250.5"
        onBidValueChangeTxt={type}
        warnMessage={() => warning}
        navigation={{} as Navigation}
        product={{ _id: 'p1', current_bid_price: 1200 } as Product}
        productBidCalculated={{ sellData: { grandTotal: 1312.5, vat: 7.5, commission: 50 } }}
      />
    </Provider>,
  )
}

beforeEach(() => AsyncStorage.clear())

test('a bid goes to the server with its costs', async () => {
  await signIn(startMarketplace(), '0500000011')
  const requests = jest.spyOn(global, 'fetch')
  draw()
  fireEvent.changeText(screen.getByTestId('inputBid'), '١٢٣,٥')
  expect(type).toHaveBeenCalledWith('123.5')

  screen.getByText('1,312.50 SAR')
  fireEvent.press(screen.getByText('Place a bid now'))
  expect(hide).toHaveBeenCalled()
  await waitFor(() => expect(requests).toHaveBeenCalled())
  const [url, init] = requests.mock.calls[0]!
  expect(url).toContain('product/validate-bid')
  expect(JSON.parse(String(init!.body))).toEqual({
    product_id: 'p1',
    bid_price: 1250.5,
    payment_type: '',
    grand_total: 1312.5,
    vat: 7.5,
    commission: 50,
  })
})

test('an amount that is too low has no costs and no button', () => {
  draw('Too low')
  screen.getByText('Too low')
  expect(screen.queryByText('Place a bid now')).toBeNull()
})
