export type Collapse = {
  /** How far the list moves until the view is gone. */
  height: number
  /** How far the view has moved by then. */
  way: number
  /** Keeps the view in place until a finger moves the list. */
  pinnedUntilDrag: boolean
}

export const RETURN_TIME = 120

/** How much is hidden once the list has gone from one offset to another. Beyond its top it doesn't move. */
export function hiddenAfter(hidden: number, from: number, to: number, height: number) {
  'worklet'
  return Math.min(Math.max(hidden + Math.max(to, 0) - Math.max(from, 0), 0), height)
}
