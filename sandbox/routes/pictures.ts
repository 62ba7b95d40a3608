import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { join, sep } from 'node:path'

import type { Call, Routes } from '../http'

type Picture = Uint8Array<ArrayBuffer>

const FOLDER = join(__dirname, '..', 'demo')

/** The widths that the app asks for, by profile and size of its window. */
const WIDTHS: Record<string, Record<string, number>> = {
  mpp_mobile: { small: 400, medium: 500, large: 600 },
  mpp_model_explore_mobile: { small: 320, medium: 420, large: 420 },
  admin_resources_mobile: { small: 1080, medium: 1200, large: 1200 },
  spp_mobile: { small: 1080, medium: 1200, large: 1200 },
}
/** Profiles may end in a category's name instead of a size. */
const CATEGORY_WIDTHS: Record<string, number> = { mpp_mobile: 800, spp_mobile: 1080 }

function widthOf({ state }: Call, profile: string) {
  const [, use = '', end = ''] = /^(.+)_(.+)$/.exec(profile) ?? []
  const isCategory = state.categories.some(({ nameEn }) => nameEn.toLowerCase() === end)
  return isCategory ? CATEGORY_WIDTHS[use] : WIDTHS[use]?.[end]
}

/** The demo's pictures are the same for every marketplace of the process. */
const scaled = new Map<string, Promise<Picture>>()

export const pictureRoutes: Routes = ({ root }) => {
  root.get('photos/:path{.+}', (call) => picture(call, `photos/${call.param('path')}`))

  /** The address of one of our pictures stands in the path; a client may have shortened its "//". */
  root.get('img/:address{.+}', (call) => {
    const [path = ''] = /photos\/.+$/.exec(call.param('address')) ?? []
    const width = widthOf(call, call.query('p'))
    return picture(call, path, async (original) => {
      if (!width) return original
      if (call.state.uploads.has(path)) return scale(original, width)
      const key = `${path} ${width}`
      const result = scaled.get(key) ?? scale(original, width)
      scaled.set(key, result)
      return result
    })
  })
}

type Change = (original: Picture) => Promise<Picture>

async function picture({ state }: Call, path: string, change?: Change) {
  const original = await readPicture(state.uploads.get(path), path)
  if (!original) return Response.json({ statusCode: 404, message: 'Not found' }, { status: 404 })
  return new Response(change ? await change(original) : original, {
    headers: {
      'content-type': path.endsWith('.png') ? 'image/png' : 'image/jpeg',
      'cache-control': 'public, max-age=31536000, immutable',
    },
  })
}

async function readPicture(upload: Blob | undefined, path: string) {
  if (upload) return new Uint8Array(await upload.arrayBuffer())
  const file = join(FOLDER, path)
  if (!file.startsWith(join(FOLDER, 'photos') + sep)) return undefined
  return readFile(file).catch(() => undefined)
}

/** Never larger than the original, which also serves where this machine cannot scale. */
async function scale(original: Picture, width: number): Promise<Picture> {
  try {
    const sharp: typeof import('sharp').default = createRequire(__filename)('sharp')
    const output = await sharp(original).rotate().resize({ width, withoutEnlargement: true }).toBuffer()
    return output.length < original.length ? new Uint8Array(output) : original
  } catch {
    return original
  }
}
