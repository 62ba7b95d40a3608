import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { CollapsingView, useCollapsingView } from '#/platform/collapsingView'

import { PALETTE, SHADOWS } from './tokens'

type Options = {
  /** Without the status bar above it. */
  height: number
  /** Keeps the header in place until the user drags the list. */
  pinnedUntilDrag?: boolean
}

/**
 * A header that scrolls away with the list below it and returns on the first scroll upwards, at any offset. Pass
 * `onScroll` to the list and pad its content by `room`; a list whose header is ever pinned takes all of
 * `scrollProps`.
 */
export function useCollapsingHeader({ height, pinnedUntilDrag = false }: Options) {
  const { top } = useSafeAreaInsets()
  const room = height + top
  const { onScroll, dragProps, pin, show, viewProps } = useCollapsingView({
    height,
    way: room,
    pinnedUntilDrag,
  })

  return {
    onScroll,
    scrollProps: { onScroll, scrollEventThrottle: 16, ...dragProps },
    room,
    /** Shows the header and keeps it until the next drag. */
    pin,
    /** Shows the header until the list scrolls down again. */
    show,
    viewProps,
  }
}

type Props = { header: ReturnType<typeof useCollapsingHeader>; testID?: string; children: ReactNode }

/** Overlays the list, but comes before it, so that the Tab key reaches it first. */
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
  // Android draws a view with more elevation above one with a higher zIndex. This one has to cast no shadow.
  statusBar: { ...above, elevation: SHADOWS.M_SHADOW.elevation, shadowColor: 'transparent', zIndex: 1001 },
})
