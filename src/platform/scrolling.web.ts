import { type NativeScrollEvent, StyleSheet, type ViewStyle } from 'react-native'

import { isRTL } from './direction'

/** A browser counts below zero where the page runs from right to left. */
export const scrolledFromStart = ({ contentOffset }: NativeScrollEvent) => Math.abs(contentOffset.x)

type Row = { visible: number; whole: number }

export const scrollTarget = (fromStart: number, _: Row) => (isRTL ? -fromStart : fromStart)

type Place = { x: number; width: number }

export function middleOf(place: Place, { visible, whole }: Row) {
  const x = place.x + (place.width - visible) / 2
  return isRTL ? x + visible - whole : x
}

/** Lists take the counts below zero for the beginning, so that all of such a row has to be drawn. */
export const ROW_WINDOW = isRTL ? 21 : 5

/** Spares the browser a look at all cards when one of them changes. */
export const SELF_CONTAINED = StyleSheet.create({ box: { contain: 'content' } as ViewStyle }).box
