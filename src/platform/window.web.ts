/** `public/index.html` draws the app in a phone-wide column of the page. */
const column = document.getElementById('root') ?? document.documentElement

/** The height of the largest phones. Texts that follow a taller window would outgrow the column. */
const TALLEST = 932

export const windowSize = { width: column.clientWidth, height: Math.min(column.clientHeight, TALLEST) }

const { offsetWidth: width, offsetHeight: height } = document.documentElement

/** Stands in until the browser's own are known, without which nothing would be drawn. */
export const windowMetrics = {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
