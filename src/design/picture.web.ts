type Picture = { uri: string; width: number; height: number }

const density = Math.min(3, Math.ceil(window.devicePixelRatio))
const sharp = new Map<Picture, Picture>()

/** The browser build knows of the coarsest of a picture's files alone, which looks blurred on a phone's screen. */
export function picture(file: Picture) {
  if (density === 1) return file
  const known = sharp.get(file)
  if (known) return known
  const fine = { ...file, uri: file.uri.replace(/\.\w+$/, `@${density}x$&`) }
  sharp.set(file, fine)
  return fine
}
