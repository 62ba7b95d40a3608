/** `public/index.html` draws the app in a phone-wide column of the page. */
const column = document.getElementById('root') ?? document.documentElement

export const windowSize = { width: column.clientWidth, height: column.clientHeight }
