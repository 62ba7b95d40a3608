import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

import { Animation } from '#/design/Animation'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import { useDelayedFlag } from '#/design/useDelayedFlag'

type Props = {
  isLoading: boolean
  /** Set when the request failed without an answer. */
  onTryAgain: (() => unknown) | undefined
  children: ReactNode
}

/** The white panel that overlaps the photos. Holds the loader, the error message or the product's sections. */
export function Panel({ isLoading, onTryAgain, children }: Props) {
  const isSlow = useDelayedFlag(isLoading)
  return (
    <View style={styles.panel}>
      {isLoading && !children && (
        <View style={styles.loader}>
          {isSlow && <Animation source={Images.dotLoader} autoPlay loop style={styles.loader} />}
        </View>
      )}
      {!isLoading && onTryAgain && <UnreadSection onTryAgain={onTryAgain} style={styles.noAnswer} />}
      {children && (
        // Stays mounted during a refetch, which keeps the scroll position and any typed text.
        <Animated.View
          aria-hidden={isLoading}
          pointerEvents={isLoading ? 'none' : 'auto'}
          style={[motion.sections, isLoading && styles.old]}
        >
          {children}
        </Animated.View>
      )}
    </View>
  )
}

const motion = css.create({
  sections: {
    animationName: { from: { opacity: 0, transform: [{ translateY: 15 }] } },
    animationDuration: '300ms',
    opacity: 1,
    transitionProperty: 'opacity',
    transitionDuration: '300ms',
  },
})

const styles = StyleSheet.create({
  panel: {
    minHeight: verticalScale(50),
    marginTop: -verticalScale(16),
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    overflow: 'hidden',
    backgroundColor: PALETTE.WHITE,
  },
  loader: { height: verticalScale(65) },
  noAnswer: { paddingVertical: verticalScale(32), paddingHorizontal: horizontalScale(32) },
  old: { opacity: 0.3 },
})
