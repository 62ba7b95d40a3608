import { cleanup } from '@testing-library/react-native'
import { AppState, DeviceEventEmitter, Linking } from 'react-native'

/** What stays loaded when the app starts anew: packages, the secure store, and tables that hold nothing of a user. */
const KEPT = /node_modules|secureStore|src.(constants|i18n)\//
const MOCKED = ['AccessibilityInfo', 'Alert', 'AppState', 'DeviceEventEmitter', 'Linking', 'NativeModules']

const listeners = new Set<{ name: string; listen: (event: unknown) => void }>()
let due: { at: number; happen: () => void }[] = []

/** Lets the app do all that needs no time. */
async function rest() {
  for (let turn = 0; turn < 5; turn++) await new Promise((resolve) => setImmediate(resolve))
}

/**
 * A phone in a test's hands: its clock, the other apps on it, links, and new starts of the app. It takes the place of
 * Jest's timers. One test file has one phone.
 */
export const phone = {
  /** Whether the user has the app in front. */
  isInFront: () => AppState.currentState === 'active',

  /** To be called once, before the first start. `load` requires the app's modules. */
  setUp(load: () => unknown) {
    load()
    for (const path of Object.keys(require.cache).filter((name) => KEPT.test(name))) {
      const kept = require(path)
      jest.doMock(path, () => kept)
    }
    // React Native would load these anew, without what the test has mocked.
    const native = require('react-native')
    for (const name of MOCKED) Object.defineProperty(native, name, { value: native[name] })

    const addListener = ((name: string, listen: () => void) => {
      const listener = { name, listen }
      listeners.add(listener)
      return { remove: () => listeners.delete(listener) }
    }) as never
    jest.mocked(AppState.addEventListener).mockImplementation(addListener)
    jest.mocked(Linking.addEventListener).mockImplementation(addListener)
    jest.useFakeTimers({ doNotFake: ['performance', 'setImmediate', 'nextTick', 'queueMicrotask'] })
    // Nobody sees anything move.
    global.requestAnimationFrame = (draw) => setTimeout(() => draw(Date.now()), 500) as never
  },

  /** Starts the app anew. Its modules know nothing of before, but the device has what they have stored. */
  async start<App>(load: () => App, prepare?: () => unknown): Promise<App> {
    await rest()
    cleanup()
    await rest()
    const now = Date.now()
    jest.clearAllTimers()
    jest.setSystemTime(now)
    listeners.clear()
    AppState.currentState = 'active'
    DeviceEventEmitter.removeAllListeners('transactionStatus')
    await prepare?.()
    jest.resetModules()
    // What mocks have recorded would keep each app that was ever started in memory.
    jest.clearAllMocks()
    const app = load()
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
    return app
  },

  /** Sets the clock for a new history, in which nothing is due yet. */
  reset(now: number) {
    jest.setSystemTime(now)
    due = []
    AppState.currentState = 'active'
  },

  /** Has something happen that doesn't depend on the app. */
  later: (seconds: number, happen: () => void) => void due.push({ at: Date.now() + seconds * 1000, happen }),
  isAnythingDue: () => due.length > 0,

  /** Lets a moment pass. The timers of an app that isn't in front stand still. */
  async tick(seconds: number) {
    if (phone.isInFront()) jest.advanceTimersByTime(seconds * 1000)
    else jest.setSystemTime(Date.now() + seconds * 1000)
    const now = due.filter(({ at }) => at <= Date.now())
    due = due.filter((event) => !now.includes(event))
    now.forEach(({ happen }) => happen())
    await rest()
  },

  /** The user goes to another app, and comes back by hand or by a link, or starts the app anew one day. */
  leave(seconds?: number, url?: string) {
    AppState.currentState = 'background'
    if (seconds === undefined) return
    phone.later(seconds, () => {
      AppState.currentState = 'active'
      for (const { name, listen } of listeners)
        if (name === 'change') listen('active')
        else if (url) listen({ url })
    })
  },
}
