/** `public/index.html` draws the app in a phone-wide column of the page. */
const column = document.getElementById('root') ?? document.documentElement

/** The height of the largest phones. Texts that follow a taller window would outgrow the column. */
const TALLEST = 932

export const windowSize = { width: column.clientWidth, height: Math.min(column.clientHeight, TALLEST) }
