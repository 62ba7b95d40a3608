import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'

import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'
import { KeyboardStickyView } from '#/platform/keyboard'

import { AppText } from './AppText'
import { createNotice } from './notices'
import { PressNativeTouchable } from './PressNativeTouchable'
import {
  calcHeight,
  calcWidth,
  COLORS,
  FONTS,
  horizontalScale,
  PALETTE,
  SHADOWS,
  verticalScale,
} from './tokens'

/** "e" for an error, "s" for a success, "w" for a notice. */
type ToastKind = 'e' | 's' | 'w'

const LOOKS = {
  e: { background: 'rgba(234,67,53,1)', ink: PALETTE.WHITE },
  s: { background: 'rgba(52,168,83,1)', ink: PALETTE.WHITE },
  // White can't be read on amber.
  w: { background: 'rgba(251,188,0,1)', ink: COLORS.grey },
}

type Toast = { message: string; kind: ToastKind; button: string; onPress: () => void }

const toast = createNotice<Toast>({ fade: 800, stay: 2500 })

/** Time to press a button, or to read what nobody may miss. */
export const LONG_STAY = 8000

const RISE = calcHeight(105)

/** Shows a message at the bottom of the screen, with a button after it if `button` has a text. Answers how to end it. */
export function openToast(
  message: string,
  kind: ToastKind = 'w',
  button = '',
  onPress = () => {},
  stay = button ? LONG_STAY : undefined,
) {
  // A server that breaks its contract may send a record.
  const text = typeof message === 'string' ? message : translate('somethingWentWrong')
  const shown = { message: text, kind, button, onPress }
  toast.open(shown, stay)
  AccessibilityInfo.announceForAccessibility(text)
  return () => toast.withdraw((old) => old === shown)
}

/** Renders the toast. Mounted once beside the navigator, and once in every open sheet. */
export function CustomToast() {
  const notice = toast.useNotice()
  const motion = useAnimatedStyle(() => ({
    opacity: toast.shown.get(),
    transform: [{ translateY: -RISE * toast.shown.get() }],
  }))
  if (!notice) return null

  const { background, ink } = LOOKS[notice.kind] ?? LOOKS.w
  function press() {
    toast.close()
    notice?.onPress()
  }
  return (
    <KeyboardStickyView pointerEvents="box-none" style={styles.band}>
      <Animated.View pointerEvents="box-none" style={[styles.raised, motion]}>
        <View accessibilityRole="alert" style={[styles.pill, { backgroundColor: background }]}>
          <AppText style={[styles.message, { color: ink }]}>{notice.message}</AppText>
          {!!notice.button && (
            <PressNativeTouchable onPress={press} hitSlop={14}>
              <AppText style={[styles.message, styles.button, { color: ink }]}>{notice.button}</AppText>
            </PressNativeTouchable>
          )}
        </View>
      </Animated.View>
    </KeyboardStickyView>
  )
}

type SnackbarKind = 'success' | 'error'
type Snackbar = { kind: SnackbarKind; text: string; top: number }

const snackbar = createNotice<Snackbar>({ fade: 250, stay: 4000 })

/** Shows a line of text at a distance from the top of the screen. */
export function showSnackbar(kind: SnackbarKind, text: string, top = verticalScale(55)) {
  snackbar.open({ kind, text, top })
  AccessibilityInfo.announceForAccessibility(text)
}

/** Renders the snackbar. Mounted where `CustomToast` is. */
export function SnackbarHost() {
  const notice = snackbar.useNotice()
  const motion = useAnimatedStyle(() => ({
    opacity: snackbar.shown.get(),
    transform: [{ translateY: 20 * (snackbar.shown.get() - 1) }],
  }))
  if (!notice) return null

  return (
    <Animated.View pointerEvents="none" style={[styles.snackbar, { top: notice.top }, motion]}>
      <View accessibilityRole="alert" style={[styles.card, styles[notice.kind]]}>
        <AppText weight="medium">{notice.text}</AppText>
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    zIndex: 5,
    // Nothing below the edge: a browser would scroll to it when a sheet that opens takes the focus.
    bottom: 0,
    width: calcWidth(375),
    height: calcHeight(50),
  },
  raised: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pill: {
    // The message stands at the right in both languages.
    flexDirection: isRTL ? 'row' : 'row-reverse',
    alignItems: 'center',
    justifyContent: 'center',
    width: '87%',
    minHeight: calcHeight(42),
    paddingVertical: calcHeight(6),
    // A pill of one or two lines; a longer message keeps its corners free.
    borderRadius: calcHeight(24),
  },
  message: {
    ...FONTS.medium,
    maxWidth: calcWidth(275),
    marginHorizontal: calcWidth(8),
    fontSize: calcWidth(12),
    textAlign: 'center',
  },
  button: { textDecorationLine: 'underline' },
  snackbar: { position: 'absolute', zIndex: 5, start: horizontalScale(16), end: horizontalScale(16) },
  card: {
    ...SHADOWS.S_SHADOW,
    paddingVertical: verticalScale(14),
    paddingHorizontal: horizontalScale(16),
    borderStartWidth: 4,
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  success: { borderStartColor: PALETTE.SUCCESS },
  error: { borderStartColor: PALETTE.DANGER },
})
