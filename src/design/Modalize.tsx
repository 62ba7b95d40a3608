import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { FootSpace } from './FootSpace'
import { Overlay } from './Overlay'
import { APP_COLORS } from './tokens'

export type ModalizeRef = {
  open: () => void
  /** The next step, if any, follows when the sheet has left the screen; at once where it isn't open. */
  close: (next?: () => void) => void
}

type Props = {
  ref?: Ref<ModalizeRef>
  modalHeight?: DimensionValue
  /** The whole window, with square corners. */
  fullHeightMode?: boolean
  /** Only false keeps the sheet open when the area above it is pressed. */
  disableTouchOutsideToClose?: boolean
  viewStyles?: StyleProp<ViewStyle>
  /** Names the sheet for screen readers where it has no heading. */
  accessibilityLabel?: string
  children?: ReactNode
}

/** A sheet that its owner opens and closes through a reference. The back button leaves it open. */
export function Modalize({ ref, fullHeightMode = false, disableTouchOutsideToClose, ...props }: Props) {
  const [isVisible, setVisible] = useState(false)
  const next = useRef<() => void>(undefined)
  const sheet = useRef<View>(null)

  function open() {
    next.current = undefined
    setVisible(true)
  }

  function proceed() {
    const then = next.current
    next.current = undefined
    then?.()
  }

  function close(then?: () => void) {
    if (then) next.current = then
    setVisible(false)
    // The sheet is mounted for as long as there is something to see of it.
    if (!sheet.current) proceed()
  }

  useImperativeHandle(ref, () => ({ open, close }))

  return (
    <Overlay
      isVisible={isVisible}
      duration={250}
      backdrop="rgba(0, 0, 0, 0.6)"
      onPressOutside={disableTouchOutsideToClose === false ? undefined : () => close()}
      accessibilityLabel={props.accessibilityLabel}
      onGone={proceed}
    >
      <View
        ref={sheet}
        style={[
          fullHeightMode ? styles.full : styles.sheet,
          props.modalHeight !== undefined && { height: props.modalHeight },
          props.viewStyles,
        ]}
      >
        {props.children}
        <FootSpace />
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxHeight: '90%',
    alignSelf: 'center',
    overflow: 'hidden',
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: APP_COLORS.white,
  },
  full: { width: '100%', height: '100%', alignSelf: 'center', backgroundColor: APP_COLORS.white },
})
