import { openToast } from '#/design/toast'

let lines: (() => void)[] = []

/** Tells a seller who is at something else that a listing wasn't confirmed. */
export const openListingLine = (...line: Parameters<typeof openToast>) => void lines.push(openToast(...line))

/** To be called once a listing is sent again, given up or deleted, since a line may still be about it. */
export function closeListingLines() {
  lines.forEach((close) => close())
  lines = []
}
