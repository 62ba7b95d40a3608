/** `public/index.html` puts the app into a column as wide as a phone. */
const column = document.getElementById('root') ?? document.documentElement

/** The height of the largest phones. Sizes scaled to a taller window would be too big for the column. */
const TALLEST = 932

export const windowSize = { width: column.clientWidth, height: Math.min(column.clientHeight, TALLEST) }

const { offsetWidth: width, offsetHeight: height } = document.documentElement

/** Initial metrics: SafeAreaProvider renders nothing before it has some. */
export const windowMetrics = {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
