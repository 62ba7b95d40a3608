import { useState, useSyncExternalStore } from 'react'
import { makeMutable, withTiming } from 'react-native-reanimated'

/**
 * A short message that comes, stays and goes by itself; the latest one replaces what is there. Several places
 * may offer to draw it: an open sheet is a window above the screen, so it brings a place of its own, and the
 * topmost place draws.
 */
export function createNotice<Content>({ fade, stay }: { fade: number; stay: number }) {
  const shown = makeMutable(0)
  const places: (() => void)[] = []
  let content: Content | undefined
  let timer: ReturnType<typeof setTimeout>

  function put(next?: Content) {
    content = next
    places.forEach((draw) => draw())
  }

  function open(next: Content) {
    if (!places.length) return
    clearTimeout(timer)
    shown.set(0)
    shown.set(withTiming(1, { duration: fade }))
    put(next)
    timer = setTimeout(close, fade + stay)
  }

  function close() {
    shown.set(withTiming(0, { duration: fade }))
    timer = setTimeout(put, fade)
  }

  function createPlace() {
    let own: () => void
    return {
      subscribe(draw: () => void) {
        own = draw
        places.push(draw)
        put(content)
        return () => {
          places.splice(places.indexOf(draw), 1)
          if (!places.length) {
            clearTimeout(timer)
            shown.set(0)
            content = undefined
          }
          put(content)
        }
      },
      read: () => (places.at(-1) === own ? content : undefined),
    }
  }

  /** The message, for the place that has to draw it now. */
  function useNotice() {
    const [place] = useState(createPlace)
    return useSyncExternalStore(place.subscribe, place.read)
  }

  return { open, shown, useNotice }
}
