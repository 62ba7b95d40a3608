/*
 * Draws the steps of an order as a row of equal columns, each with a circle on a track and a label
 * below. ProgressRow maps the steps to Step in the order given and decides nothing about them:
 * what is done, where a step stands and what its circle says come ready in OrderProgressStep. The
 * tracks of neighbouring columns touch, so their bars read as one line across the row.
 */
import { StyleSheet, View } from 'react-native'

import { PROGRESS_POSITION, type ProgressPosition } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

/**
 * The label is also the React key, so labels must differ within a row.
 */
export type OrderProgressStep = {
  /** The step's label. */
  progressStatus: string
  position: ProgressPosition
  /** Done, or decided. */
  selected: boolean
  /** Stands in the step's circle: its number, "✓" or "X". */
  statusValue: string
  /** The order has just begun. */
  initial?: boolean
}

/** How far an order has come. */
export const ProgressRow = ({ steps }: { steps: OrderProgressStep[] }) => (
  <View style={styles.row}>
    {steps.map((step) => (
      <Step key={step.progressStatus} {...step} />
    ))}
  </View>
)

/**
 * Later views paint over earlier ones: the full bar, the short begun piece, the end dot, then the
 * circle. With initial set and selected not, a quarter of the bar and the dot are filled while the
 * circle stays white.
 */
function Step({ progressStatus, position, selected, statusValue, initial = false }: OrderProgressStep) {
  // A DEFAULT step gets styles.last here too, but draws no dot, so the choice matters just for the
  // two ends.
  const dot = position === PROGRESS_POSITION.START ? styles.first : styles.last
  return (
    <View
      testID="progressBar"
      accessible
      accessibilityLabel={`${statusValue} ${progressStatus}`}
      style={styles.step}
    >
      <View style={styles.track}>
        <View style={[styles.bar, selected && styles.done]} />
        {initial && <View style={[styles.bar, styles.begun, styles.done]} />}
        {position !== PROGRESS_POSITION.DEFAULT && (
          <View testID="iconCircleSmall" style={[styles.dot, dot, (selected || initial) && styles.done]} />
        )}
        <View testID="iconCircleBig" style={[styles.circle, selected && styles.done]}>
          <AppText
            testID="txtStatusValue"
            allowFontScaling={false}
            size={12}
            weight="bold"
            color={selected ? PALETTE.WHITE : INK}
            align="center"
          >
            {statusValue}
          </AppText>
        </View>
      </View>
      <AppText
        testID="txtProgressStatus"
        numberOfLines={2}
        size={11}
        weight={selected ? 'bold' : 'regular'}
        color={INK}
        align="center"
        style={styles.label}
      >
        {progressStatus}
      </AppText>
    </View>
  )
}

const INK = PALETTE.INFO
/**
 * The bar and the dot are centred on the circle by these sizes: (24 - 5) / 2 = 9.5 for the bar's
 * top and (24 - 12) / 2 = 6 for the dot's.
 */
const CIRCLE = 24
const DOT = 12
const BAR = 5

/**
 * Using start and end rather than left and right turns the bars and dots round in right-to-left
 * layouts. In the style arrays done must come last to replace the background of the others.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: verticalScale(16) },
  step: { flex: 1 },
  track: { height: CIRCLE, alignItems: 'center', justifyContent: 'center' },
  bar: {
    position: 'absolute',
    top: (CIRCLE - BAR) / 2,
    start: 0,
    width: '100%',
    height: BAR,
    backgroundColor: '#DADDDD',
  },
  begun: { width: '25%' },
  done: { backgroundColor: INK },
  dot: {
    position: 'absolute',
    top: (CIRCLE - DOT) / 2,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: '#DADDDD',
  },
  first: { start: 0 },
  last: { end: 0 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: INK,
    borderRadius: CIRCLE / 2,
    backgroundColor: PALETTE.WHITE,
  },
  label: { marginTop: verticalScale(4), marginHorizontal: horizontalScale(2) },
})
