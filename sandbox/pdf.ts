/** A page of A4 in points, written from the top. */
const WIDTH = 595
const HEIGHT = 842
const MARGIN = 56
const LINE = 22
const VALUES_AT = 340

/** The page's fonts know western letters only; brackets and backslashes mean something to the format. */
const escape = (text: string) => text.replace(/[^\x20-\x7e]/g, '').replace(/[\\()]/g, '\\$&')

const write = (text: string, x: number, y: number, font = 'Plain', size = 11) =>
  `BT /${font} ${size} Tf ${x} ${y} Td (${escape(text)}) Tj ET`

/** One page with a title and rows of a label and its value. */
export function createPdf(title: string, rows: [label: string, value?: string][]) {
  const top = HEIGHT - MARGIN - 60
  const content = [
    write('Velmo', MARGIN, HEIGHT - MARGIN, 'Bold', 12),
    write(title, MARGIN, HEIGHT - MARGIN - 28, 'Bold', 20),
    ...rows.flatMap(([label, value = ''], index) => [
      write(label, MARGIN, top - index * LINE),
      write(value, VALUES_AT, top - index * LINE, 'Bold'),
    ]),
  ].join('\n')
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} >>`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents 4 0 R ` +
      '/Resources << /Font << /Plain 5 0 R /Bold 6 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ]

  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    const offset = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return offset
  })
  const table = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('')
  const size = objects.length + 1
  const tail = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${table}${tail}`
}

export const pdfReply = (pdf: string) => new Response(pdf, { headers: { 'content-type': 'application/pdf' } })
