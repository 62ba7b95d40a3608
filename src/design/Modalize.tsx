import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { FootSpace } from './FootSpace'
import { Overlay } from './Overlay'
import { APP_COLORS } from './tokens'

export type ModalizeRef = {
  open: () => void
  /** Calls `next` after the exit animation, or at once if the sheet isn't open. */
  close: (next?: () => void) => void
}

type Props = {
  ref?: Ref<ModalizeRef>
  modalHeight?: DimensionValue
  /** Fills the window, with square corners. */
  fullHeightMode?: boolean
  /** Only false keeps the sheet open on a press outside. */
  disableTouchOutsideToClose?: boolean
  viewStyles?: StyleProp<ViewStyle>
  /** Called after each exit animation, whatever closed the sheet. */
  onClosed?: () => void
  /** For a sheet without a heading, which would name it. */
  accessibilityLabel?: string
  children?: ReactNode
}

/** A bottom sheet that is opened and closed through its ref. The back button doesn't close it. */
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
    props.onClosed?.()
  }

  function close(then?: () => void) {
    if (then) next.current = then
    setVisible(false)
    // The sheet is mounted until its exit animation has ended.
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
