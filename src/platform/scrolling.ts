import type { NativeScrollEvent, ViewStyle } from 'react-native'

import { isRTL } from './direction'

// Phones count from the left, also in a row that runs from right to left.

/** How far a horizontal row has been scrolled from where it begins. */
export const scrolledFromStart = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  isRTL ? contentSize.width - layoutMeasurement.width - contentOffset.x : contentOffset.x

type Row = { visible: number; whole: number }

/** What to scroll a horizontal row to so that it stands at a distance from where it begins. */
export const scrollTarget = (fromStart: number, { visible, whole }: Row) =>
  isRTL ? whole - visible - fromStart : fromStart

type Place = { x: number; width: number }

/** What to scroll a horizontal row to so that the item laid out at `place` stands in its middle. */
export const middleOf = (place: Place, { visible }: Row) => place.x + (place.width - visible) / 2

/** How much of a horizontal list is kept drawn, in widths of the screen. */
export const ROW_WINDOW = 5

/** For what a long list holds many of, and what draws nothing beyond its own edges. */
export const SELF_CONTAINED: ViewStyle = {}
