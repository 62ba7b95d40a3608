import { fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'

import { WebPage } from './WebPage'

const BACK = 'com.velmo.example.payments://Tamara?paymentStatus=approved'

test.each([
  ['https://tamara.example/step/2', 'loads it', []],
  ['about:srcdoc', 'loads it', []],
  [BACK, 'reports it', [BACK]],
  ['bank://pay/1', 'opens it outside', [undefined, 'bank://pay/1']],
])('a page that moves to %s %s', (url, what, [reported, opened]) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true)
  const onAddress = jest.fn()
  render(<WebPage testID="page" title="Tamara" uri="https://tamara.example/" onAddress={onAddress} />)
  const page = screen.getByTestId('page')
  expect(fireEvent(page, 'shouldStartLoadWithRequest', { url })).toBe(what === 'loads it')
  expect([onAddress.mock.lastCall?.[0], openURL.mock.lastCall?.[0]]).toEqual([reported, opened])
})

test('a link for a new window opens outside, and the page stays', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockRejectedValue(new Error('No browser'))
  render(<WebPage testID="page" title="Tamara" uri="https://tamara.example/" />)
  fireEvent(screen.getByTestId('page'), 'openWindow', {
    nativeEvent: { targetUrl: 'https://tamara.example/terms' },
  })
  expect(openURL).toHaveBeenCalledWith('https://tamara.example/terms')
})
