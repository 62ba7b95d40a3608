type Picture = { uri: string; width: number; height: number }

const density = Math.min(3, Math.ceil(window.devicePixelRatio))
const sharp = new Map<Picture, Picture>()

/** Metro gives the browser only the @1x file of an image, which is blurred on a phone's screen. */
export function picture(file: Picture) {
  if (density === 1) return file
  const known = sharp.get(file)
  if (known) return known
  const fine = { ...file, uri: file.uri.replace(/\.\w+$/, `@${density}x$&`) }
  sharp.set(file, fine)
  return fine
}
