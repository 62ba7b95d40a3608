/** `public/index.html` sets the page's direction from this key before any script draws. */
const KEY = 'direction'

export const isRTL = document.documentElement.dir === 'rtl'

export function forceDirection(rtl: boolean) {
  localStorage.setItem(KEY, rtl ? 'rtl' : 'ltr')
}

export const textStart = 'start'
export const textEnd = 'end'

/** Without the language, which a view would first have to look up the direction of. */
export const rootDirection = { dir: document.documentElement.dir }
