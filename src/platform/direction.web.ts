/** `public/index.html` sets the page's direction from this key before any script draws. */
const KEY = 'direction'

export const isRTL = document.documentElement.dir === 'rtl'

export function forceDirection(rtl: boolean) {
  localStorage.setItem(KEY, rtl ? 'rtl' : 'ltr')
}

export const textStart = 'start'
export const textEnd = 'end'

export const rootDirection = { dir: document.documentElement.dir, lang: document.documentElement.lang }
