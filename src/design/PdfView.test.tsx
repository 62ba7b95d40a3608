/*
 * Checks how `PdfView` treats documents that load, fail or stall. Without `headers` it hands the
 * address straight to the PDF component, which the first test makes fail by hand. With `headers`
 * the document is fetched first, so the other two tests replace the global `fetch` and watch the
 * failure text or the files on disk.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File } from 'expo-file-system'

import { loadTexts } from '#/i18n/translate'

import { PdfView } from './PdfView'

// Replaces the native view with a plain element named `Pdf`, which the tests find by that type to
// read its props and send it events.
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
  // The press clears the failure, which mounts the PDF component anew.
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
  // Nothing but time can end this load, so the failure has to come within 30 seconds. The async
  // version also lets pending promises run between the timers.
  await act(() => jest.advanceTimersByTimeAsync(30_000))
  expect(screen.getByText(/couldn't reach Velmo/)).toBeVisible()
})

test('two documents that are open at once keep apart, and leave nothing behind', async () => {
  // The test before switched to fake timers, and `waitFor` should wait here in real time.
  jest.useRealTimers()
  const arrayBuffer = async () => new TextEncoder().encode('%PDF-1.7').buffer
  jest.spyOn(global, 'fetch').mockResolvedValue({ ok: true, arrayBuffer } as unknown as Response)
  async function open() {
    // Even empty `headers` choose the fetched route, since an object is truthy.
    const page = render(<PdfView title="Invoice" uri="https://content.example/1.pdf" headers={{}} />)
    const { source } = (await waitFor(() => page.UNSAFE_getByType('Pdf' as never))).props
    return { file: new File(source.uri), close: page.unmount }
  }
  // The second opens while the first is still mounted, and both have the same address, so a file
  // named after the address alone would be shared.
  const [below, above] = [await open(), await open()]
  above.close()
  // Closing one document deletes its own file and leaves the other's in place.
  expect([below.file.exists, above.file.exists]).toEqual([true, false])
  below.close()
  expect(below.file.exists).toBe(false)
})
