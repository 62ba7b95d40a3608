import type { ViewProps } from 'react-native'

const shield = document.createElement('div')
shield.style.cssText = 'position: fixed; inset: 0; z-index: 2147483647'

let timer: ReturnType<typeof setTimeout>

/** Clicks bypass the responder system in a browser, so an invisible element on top takes them for a moment. */
export function ignoreSecondTap() {
  document.body.append(shield)
  clearTimeout(timer)
  timer = setTimeout(() => shield.remove(), 300)
}

export const doubleTapGuard: ViewProps = {}
