import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File } from 'expo-file-system'
import { Alert, Platform } from 'react-native'

import { loadTexts } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { SellerPaymentInvoice } from './SellerPaymentInvoice'
import { ViewInvoice } from './ViewInvoice'
import { startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

jest.mock('react-native-pdf', () => ({ default: 'Pdf' }))

/** What the phone's download manager is given. */
const mockDownload = jest.fn()
jest.mock('react-native-blob-util', () => ({
  default: {
    fs: { dirs: {} },
    config: ({ addAndroidDownloads }: { addAndroidDownloads: { title: string } }) => ({
      fetch: (...request: unknown[]) => mockDownload(addAndroidDownloads.title, ...request),
    }),
  },
}))

beforeEach(() => {
  loadTexts('en')
  Object.defineProperty(Platform, 'Version', { value: 34 })
  jest.spyOn(Alert, 'alert').mockReset()
  mockDownload.mockReset().mockResolvedValue({})
})

const alerts = () => jest.mocked(Alert.alert).mock.calls.map(([title]) => title)

test('an invoice is saved once, and again only after a failure', async () => {
  mockDownload.mockRejectedValueOnce(new Error('No space left'))
  const params = { data: { url: 'https://files.example/1.pdf', order_number: 'o1' }, type: 'bought' }
  const props = { route: { params } } as ScreenProps<'ViewInvoice'>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <ViewInvoice {...props} />
    </QueryClientProvider>,
  )
  fireEvent.press(await screen.findByText('Try again'))
  expect(alerts()).toEqual(["We couldn't download the invoice. Please try again."])

  expect(await screen.findByText('Invoice downloaded successfully')).toBeVisible()
  fireEvent.press(screen.getByLabelText('Print Invoice'))
  expect(alerts()[1]).toBe('File downloaded to Download Directory')
  const request = ['Velmo-Invoice-Bought-o1.pdf', 'GET', 'https://files.example/1.pdf', undefined]
  expect(mockDownload.mock.calls).toEqual([request, request])
})

test('the invoice of a deduction is shown and saved with the token alone, and leaves nothing behind', async () => {
  await signIn(startMarketplace(), '0500000001')
  const requests = jest.spyOn(global, 'fetch').mockResolvedValue(new Response('%PDF-1.7'))
  const props = { route: { params: { transactionId: 't1', orderId: 'o1' } } }
  render(<SellerPaymentInvoice {...(props as ScreenProps<'SellerPaymentInvoice'>)} />)
  await screen.findByTestId('pdfInvoice')
  const [url, { headers }] = requests.mock.lastCall as [string, RequestInit]
  expect(url).toMatch(/invoice\/security-deduction\/transaction\/t1\/order\/o1$/)
  expect(headers).toEqual({ token: expect.stringMatching(/\./) })

  const pdf = screen.UNSAFE_getByType('Pdf' as never)
  const file = new File(pdf.props.source.uri)
  expect(file.textSync()).toBe('%PDF-1.7')
  fireEvent(pdf, 'loadComplete')
  fireEvent.press(screen.getByLabelText('Print Invoice'))
  await waitFor(() => expect(alerts()).toEqual(['Invoice downloaded successfully']))
  expect(mockDownload).toHaveBeenCalledWith(
    expect.stringMatching(/^Invoice-\d{14}\.pdf$/),
    'GET',
    url,
    headers,
  )

  screen.unmount()
  expect(file.exists).toBe(false)
})
