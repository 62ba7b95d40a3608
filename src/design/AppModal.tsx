/*
 * Builds two bottom sheets on Overlay, which receives the visibility, the backdrop colour and the
 * close callbacks from here. Neither sheet holds state: closing means calling `closeModal`, and it
 * is up to the owner to change `isVisible`. Both stack the grab bar, the children and the foot
 * space in that order; the version for forms puts the sheet at the bottom of a wrapper of its own.
 */
import type { ReactNode } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { translate } from '#/i18n/translate'

import { FootSpace } from './FootSpace'
import { Images } from './images'
import { Overlay } from './Overlay'
import { PressNativeTouchable } from './PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from './tokens'

type SheetProps = {
  isVisible?: boolean
  /** Called to close the sheet. Without it, only a button in the content closes it. */
  closeModal?: () => void
  /** Shows the grab bar at the top. */
  showTopBorder?: boolean
  /**
   * Left out or 0, it becomes 0.25.
   */
  backdropOpacity?: number
  /** Style of the full-screen container. */
  modalStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** For a sheet without a heading, which would name it. */
  accessibilityLabel?: string
  children?: ReactNode
}

type Props = SheetProps & {
  /** Only false keeps the sheet open on a press outside. */
  disableTouchOutsideToClose?: boolean
  /**
   * Adds a button in the sheet's upper start corner. It calls `closeModal`, so it needs that prop
   * to do anything.
   */
  withClose?: boolean
  overlayStyle?: StyleProp<ViewStyle>
}

/** A bottom sheet whose owner holds `isVisible`. */
export function AppModal({ disableTouchOutsideToClose, withClose = false, overlayStyle, ...props }: Props) {
  // The flag affects presses outside only: `onBack` gets `closeModal` even when it is false. Both
  // true and undefined let a press outside close the sheet.
  const { isVisible = false, closeModal, showTopBorder = true } = props
  return (
    <Overlay
      {...MOTION}
      isVisible={isVisible}
      backdrop={COLORS.rgbaBlack(props.backdropOpacity || 0.25)}
      onBack={closeModal}
      onPressOutside={disableTouchOutsideToClose === false ? undefined : closeModal}
      hasClose={withClose}
      accessibilityLabel={props.accessibilityLabel}
      outsideStyle={overlayStyle}
      style={props.modalStyle}
    >
      <View testID="modalApp" style={[styles.sheet, props.style]}>
        {showTopBorder && <View style={styles.grabBar} />}
        {props.children}
        <FootSpace />
        {withClose && (
          <PressNativeTouchable
            accessibilityLabel={translate('close')}
            hitSlop={7}
            onPress={closeModal}
            style={styles.close}
          >
            <Image testID="iconClose" source={Images.iconClose} style={styles.closeIcon} />
          </PressNativeTouchable>
        )}
      </View>
    </Overlay>
  )
}

/** The same sheet for forms, with a lower minimum height. */
export function AppModalWithKeyboardAvoid({
  innerContainer,
  ...props
}: SheetProps & {
  /** Style of the area above the keyboard. */
  innerContainer?: StyleProp<ViewStyle>
}) {
  const { isVisible = false, closeModal, showTopBorder = true } = props
  // The wrapper fills the space above the sheet too. With "box-none" it takes no presses itself,
  // so those beside the sheet reach what lies behind it; otherwise it would swallow them.
  return (
    <Overlay
      {...MOTION}
      isVisible={isVisible}
      backdrop={COLORS.rgbaBlack(props.backdropOpacity || 0.25)}
      onBack={closeModal}
      onPressOutside={closeModal}
      accessibilityLabel={props.accessibilityLabel}
      style={props.modalStyle}
    >
      <View pointerEvents="box-none" style={[styles.form, innerContainer]}>
        <View testID="modalApp" style={[styles.sheet, styles.formSheet, props.style]}>
          {showTopBorder && <View style={[styles.grabBar, styles.formGrabBar]} />}
          {props.children}
          <FootSpace />
        </View>
      </View>
    </Overlay>
  )
}

/**
 * Shared, so that both sheets move alike.
 */
const MOTION = { duration: 500, slides: true }

/**
 * The heights are shares of the parent: 50% to 90% for the plain sheet, 25% to 90% for forms, as
 * `formSheet` replaces only the minimum. Longer content is cut off at the maximum unless it
 * scrolls by itself. The close button is positioned absolutely and drawn after the children, so it
 * lies over them and doesn't push them down.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    minHeight: '50%',
    maxHeight: '90%',
    overflow: 'hidden',
    borderTopStartRadius: 8,
    borderTopEndRadius: 8,
    backgroundColor: COLORS.white,
  },
  grabBar: {
    width: horizontalScale(50),
    height: verticalScale(4),
    marginVertical: verticalScale(15),
    alignSelf: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.colorShadowA,
  },
  formGrabBar: { width: horizontalScale(100), marginVertical: verticalScale(20) },
  form: { flex: 1, justifyContent: 'flex-end' },
  formSheet: { minHeight: '25%' },
  close: { position: 'absolute', top: verticalScale(25), start: horizontalScale(16) },
  closeIcon: { width: horizontalScale(30), height: horizontalScale(30), tintColor: COLORS.spaceGray },
})
