/** Browsers render a PDF like any page. */
export { WebPage as PdfPage } from './WebPage'
