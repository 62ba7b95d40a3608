import type { ViewProps } from 'react-native'

import type { Place } from './doubleTap'

const DOUBLE_TAP = 300
const REACH = 24

const shield = document.createElement('div')

let timer: ReturnType<typeof setTimeout>

/** Clicks bypass the responder system in a browser, so an invisible element on top takes them for a moment. */
export function ignoreSecondTap(place?: Place) {
  const inset = place
    ? `${place.pageY - REACH}px auto auto ${place.pageX - REACH}px; width: ${2 * REACH}px; height: ${2 * REACH}px`
    : '0'
  shield.style.cssText = `position: fixed; z-index: 2147483647; inset: ${inset}`
  document.body.append(shield)
  clearTimeout(timer)
  timer = setTimeout(() => shield.remove(), DOUBLE_TAP)
}

export const doubleTapGuard: ViewProps = {}
