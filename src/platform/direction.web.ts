/** `public/index.html` reads this key to set the page's direction before the app renders. */
const KEY = 'direction'

export const isRTL = document.documentElement.dir === 'rtl'

export function forceDirection(rtl: boolean) {
  localStorage.setItem(KEY, rtl ? 'rtl' : 'ltr')
}

export const textStart = 'start'
export const textEnd = 'end'

/** `dir` alone: from `lang`, React Native Web would work out the direction for each view. */
export const rootDirection = { dir: document.documentElement.dir }
