import { fireEvent, render, screen } from '@testing-library/react-native'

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
