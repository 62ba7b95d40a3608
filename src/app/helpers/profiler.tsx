import { type ComponentType, Profiler, type ProfilerOnRenderCallback, useEffect } from 'react'

import { logCustomEvent } from '#/platform/appAnalytics'
import { crash } from '#/platform/crash'
import { traceDuration } from '#/platform/performance'

/** A screen counts as settled after this long without a change. */
const QUIET = 1000
const ALLOWANCE = 500

/**
 * The screen, measured: each time it opens, reports once how long it went on changing, unless it closes before.
 * React reports renders only in development and profiling builds.
 */
export function addProfiler(Screen: ComponentType, id: string) {
  let mountedAt: number | undefined
  let settling: ReturnType<typeof setTimeout> | undefined

  const onRender: ProfilerOnRenderCallback = (_id, phase) => {
    const now = Date.now()
    if (phase === 'mount') mountedAt = now
    if (mountedAt === undefined) return
    clearTimeout(settling)
    settling = setTimeout(report, QUIET, mountedAt, now - mountedAt - ALLOWANCE)
  }

  async function report(mount: number, duration: number) {
    if (mountedAt !== mount) return
    try {
      await traceDuration(id, duration)
      logCustomEvent(id, { duration })
      if (mountedAt === mount) mountedAt = undefined
    } catch (error) {
      crash.recordError(error)
    }
  }

  return function WrappedComponent() {
    useEffect(() => () => clearTimeout(settling), [])
    return (
      <Profiler id={id} onRender={onRender}>
        <Screen />
      </Profiler>
    )
  }
}
