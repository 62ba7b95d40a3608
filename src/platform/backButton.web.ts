/** The app adds one history entry to the page's own, so that the browser's back button doesn't leave the page. */
const APP = 'app'

const handlers: (() => boolean)[] = []
let leaving = false

function raise() {
  if (history.state !== APP) history.pushState(APP, '')
}

export function onBackPress(handler: () => boolean) {
  handlers.push(handler)
  return () => {
    const index = handlers.lastIndexOf(handler)
    if (index >= 0) handlers.splice(index, 1)
  }
}

/** Goes back to the page before the app, if there is one. */
export function exitApp() {
  leaving = true
  history.go(history.state === APP ? -2 : -1)
}

window.addEventListener('popstate', () => {
  if (history.state === APP) return
  leaving = false
  const used = [...handlers].reverse().some((handler) => handler())
  if (!used) exitApp()
  // Not a new entry: browsers skip entries that a page adds without user activation.
  if (!leaving) history.forward()
})

raise()
document.addEventListener('pointerdown', raise, true)
