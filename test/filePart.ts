import type { LocalFile } from '#/platform/filePart'

/** Photos of a test hold their bytes in their address: "data:image/png;base64,AAAA". */
export async function filePart({ uri, mime, name }: LocalFile) {
  return new File([Buffer.from(uri.split(',')[1] ?? '', 'base64')], name, { type: mime })
}
