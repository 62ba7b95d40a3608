import { type NativeScrollEvent, Platform, type ViewStyle } from 'react-native'

import { isRTL } from './direction'

type Row = { visible: number; whole: number }

/** Android counts from the left, also in a row that runs from right to left. iOS counts from where the row begins. */
const COUNTS_FROM_END = isRTL && Platform.OS === 'android'

/** Turns a distance from one end of a row into that from the other end. */
const fromOtherEnd = (x: number, { visible, whole }: Row) => whole - visible - x

/** How far a horizontal row has been scrolled from where it begins. */
export const scrolledFromStart = ({ contentOffset: { x }, ...event }: NativeScrollEvent) =>
  COUNTS_FROM_END
    ? fromOtherEnd(x, { visible: event.layoutMeasurement.width, whole: event.contentSize.width })
    : x

/** What to scroll a horizontal row to so that it stands at a distance from where it begins. */
export const scrollTarget = (fromStart: number, row: Row) =>
  COUNTS_FROM_END ? fromOtherEnd(fromStart, row) : fromStart

type Place = { x: number; width: number }

/** What to scroll a horizontal row to so that the item laid out at `place` stands in its middle. */
export function middleOf({ x, width }: Place, row: Row) {
  const fromLeft = x + (width - row.visible) / 2
  return isRTL && !COUNTS_FROM_END ? fromOtherEnd(fromLeft, row) : fromLeft
}

/** How much of a horizontal list is kept drawn, in widths of the screen. */
export const ROW_WINDOW = 5

/** For what a long list holds many of, and what draws nothing beyond its own edges. */
export const SELF_CONTAINED: ViewStyle = {}
