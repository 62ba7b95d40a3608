import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { CollapsingView, useCollapsingView } from '#/platform/collapsingView'

import { PALETTE, SHADOWS } from './tokens'

type Options = {
  /** Without the status bar, below which the header stands. */
  height: number
  /** Keeps the header in place until a finger moves the list. */
  pinnedUntilDrag?: boolean
}

/**
 * A header that leaves with the list below it and comes back with the first move upwards, wherever the list
 * stands. The list takes `onScroll` and leaves `room` above its content; where the header is ever pinned, the
 * list takes all of `scrollProps`.
 */
export function useCollapsingHeader({ height, pinnedUntilDrag = false }: Options) {
  const { top } = useSafeAreaInsets()
  const room = height + top
  const { onScroll, dragProps, pin, viewProps } = useCollapsingView({ height, way: room, pinnedUntilDrag })

  return {
    onScroll,
    scrollProps: { onScroll, scrollEventThrottle: 16, ...dragProps },
    room,
    /** Brings the header back and holds it until the next drag. */
    pin,
    viewProps,
  }
}

type Props = { header: ReturnType<typeof useCollapsingHeader>; testID?: string; children: ReactNode }

/** Lies over the list; the screen draws it after the list. */
export function CollapsingHeader({ header: { room, viewProps }, testID, children }: Props) {
  const { top } = useSafeAreaInsets()
  return (
    <>
      <CollapsingView
        {...viewProps}
        testID={testID}
        style={[styles.header, { height: room, paddingTop: top }, viewProps.style]}
      >
        {children}
      </CollapsingView>
      <View style={[styles.statusBar, { height: top }]} />
    </>
  )
}

const above = { position: 'absolute', top: 0, start: 0, end: 0, backgroundColor: PALETTE.WHITE } as const

const styles = StyleSheet.create({
  header: { ...above, ...SHADOWS.M_SHADOW, shadowOffset: { width: 0, height: 6 }, zIndex: 1000 },
  statusBar: { ...above, zIndex: 1001 },
})
