/** Lets a mouse drag horizontal rows, as a finger does. A browser only scrolls them by wheel. */
type Drag = { row: HTMLElement; x: number; from: number; isMoving: boolean }

/** A shorter way is a click. */
const SLOP = 5

let drag: Drag | undefined

function rowAround(target: EventTarget | null) {
  if (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement) return undefined
  for (let element = target as HTMLElement | null; element; element = element.parentElement) {
    const isRow = element.scrollWidth > element.clientWidth
    if (isRow && /auto|scroll/.test(getComputedStyle(element).overflowX)) return element
  }
}

function begin({ pointerType, button, target, clientX }: PointerEvent) {
  const row = pointerType === 'mouse' && button === 0 ? rowAround(target) : undefined
  drag = row && { row, x: clientX, from: row.scrollLeft, isMoving: false }
}

function move({ clientX }: PointerEvent) {
  if (!drag) return
  const way = clientX - drag.x
  if (!drag.isMoving && Math.abs(way) < SLOP) return
  drag.isMoving = true
  document.body.style.userSelect = 'none'
  drag.row.style.scrollSnapType = 'none'
  drag.row.scrollLeft = drag.from - way
}

function end() {
  if (drag?.isMoving) {
    document.body.style.userSelect = ''
    drag.row.style.scrollSnapType = ''
    // The click that ends a drag isn't meant for the card below it.
    addEventListener('click', ignore, { capture: true, once: true })
    setTimeout(() => removeEventListener('click', ignore, { capture: true }))
  }
  drag = undefined
}

function ignore(event: Event) {
  event.stopPropagation()
  event.preventDefault()
}

addEventListener('pointerdown', begin, true)
addEventListener('pointermove', move, true)
addEventListener('pointerup', end, true)
addEventListener('pointercancel', end, true)
addEventListener('dragstart', (event) => drag && event.preventDefault(), true)
