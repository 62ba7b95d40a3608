import type { ViewProps } from 'react-native'

const shield = document.createElement('div')
shield.style.cssText = 'position: fixed; inset: 0; z-index: 2147483647'

let timer: ReturnType<typeof setTimeout>

/** A browser sends clicks past the responder system, so an invisible element takes them for a moment. */
export function ignoreSecondTap() {
  document.body.append(shield)
  clearTimeout(timer)
  timer = setTimeout(() => shield.remove(), 300)
}

export const doubleTapGuard: ViewProps = {}
