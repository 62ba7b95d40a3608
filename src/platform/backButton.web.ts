/** The app runs one history entry above the page's own, so that a press of the browser's back button stays here. */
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

/** Goes back to where the page was opened from. A tab that began with the app stays. */
export function exitApp() {
  leaving = true
  history.go(history.state === APP ? -2 : -1)
}

window.addEventListener('popstate', () => {
  if (history.state === APP) return
  leaving = false
  const used = [...handlers].reverse().some((handler) => handler())
  if (!used) exitApp()
  // A new entry would not do: browsers skip those that a page adds without a touch.
  if (!leaving) history.forward()
})

raise()
document.addEventListener('pointerdown', raise, true)
