export type Collapse = {
  /** How far the list scrolls until the view is hidden. */
  height: number
  /** How far the view has moved by then. */
  way: number
  /** Keeps the view in place until the user drags the list. */
  pinnedUntilDrag: boolean
}

export const RETURN_TIME = 120

/** How much of the height is hidden after a scroll between two offsets. Overscroll at the top doesn't count. */
export function hiddenAfter(hidden: number, from: number, to: number, height: number) {
  'worklet'
  return Math.min(Math.max(hidden + Math.max(to, 0) - Math.max(from, 0), 0), height)
}
