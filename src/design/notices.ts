import { useState, useSyncExternalStore } from 'react'
import { makeMutable, withTiming } from 'react-native-reanimated'

/**
 * A short message that disappears by itself; a new one replaces it. What is to stay longer has to be read: it waits for
 * its turn, and comes back after a message that has covered it. Since an open sheet is a window above the screen, each
 * sheet mounts a host of its own, and the host mounted last renders the message.
 */
export function createNotice<Content>({ fade, stay }: { fade: number; stay: number }) {
  const shown = makeMutable(0)
  const hosts: (() => void)[] = []
  let content: Content | undefined
  let timer: ReturnType<typeof setTimeout>
  /** What has to be read, in turn. */
  let unread: { next: Content; time: number }[] = []

  function put(next?: Content) {
    content = next
    hosts.forEach((notify) => notify())
  }

  function open(next: Content, time = stay) {
    if (!hosts.length) return
    if (time > stay) unread.push({ next, time })
    if (time <= stay || !content) show(next, time)
  }

  function show(next: Content, time: number) {
    clearTimeout(timer)
    shown.set(0)
    shown.set(withTiming(1, { duration: fade }))
    put(next)
    timer = setTimeout(close, fade + time)
  }

  function close() {
    unread = unread.filter(({ next }) => next !== content)
    clearTimeout(timer)
    shown.set(withTiming(0, { duration: fade }))
    timer = setTimeout(() => {
      put()
      if (unread[0]) show(unread[0].next, unread[0].time)
    }, fade)
  }

  /** Takes back what isn't true any more. */
  function withdraw(isMeant: (old: Content) => boolean) {
    unread = unread.filter(({ next }) => !isMeant(next))
    if (content && isMeant(content)) close()
  }

  function createHost() {
    let own: () => void
    return {
      subscribe(notify: () => void) {
        own = notify
        hosts.push(notify)
        put(content)
        return () => {
          hosts.splice(hosts.indexOf(notify), 1)
          if (!hosts.length) {
            clearTimeout(timer)
            shown.set(0)
            content = undefined
            unread = []
          }
          put(content)
        }
      },
      read: () => (hosts.at(-1) === own ? content : undefined),
    }
  }

  /** The message, in the host that renders it; undefined in the others. */
  function useNotice() {
    const [host] = useState(createHost)
    return useSyncExternalStore(host.subscribe, host.read)
  }

  return { open, close, withdraw, shown, useNotice }
}
