import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { loadTexts } from '#/i18n/translate'

import { PdfView } from './PdfView'

jest.mock('react-native-pdf', () => ({ default: 'Pdf' }))

test('a document that fails says so, and comes at another try', () => {
  loadTexts('en')
  render(<PdfView testID="terms" title="Terms" uri="https://content.example/terms.pdf" />)
  const pdf = screen.UNSAFE_getByType('Pdf' as never)
  expect(pdf.props).toMatchObject({
    trustAllCerts: false,
    source: { uri: 'https://content.example/terms.pdf', cache: false },
  })

  fireEvent(pdf, 'error', new Error('The certificate is not trusted.'))
  expect(screen.getByText(/couldn't reach Velmo/)).toBeVisible()
  fireEvent.press(screen.getByText('Try again'))
  expect(screen.getByTestId('terms')).toBeVisible()
})

test('a document whose transfer breaks off fails too', async () => {
  jest.useFakeTimers()
  loadTexts('en')
  // What a phone's fetch gives then: a response whose body never settles, whatever the signal says.
  const broken = { ok: true, arrayBuffer: () => new Promise(() => {}) }
  jest.spyOn(global, 'fetch').mockResolvedValue(broken as Response)
  render(<PdfView title="Invoice" uri="https://content.example/invoice.pdf" headers={{ token: 't' }} />)
  await act(() => jest.advanceTimersByTimeAsync(30_000))
  expect(screen.getByText(/couldn't reach Velmo/)).toBeVisible()
})
