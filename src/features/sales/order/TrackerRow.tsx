/*
 * Lays out one row of a vertical timeline, with a circle and a line on the left and the caller's
 * content on the right. The line stretches to the height of the content, so rows stacked without a
 * gap join into one line. `RowTitle` is a heading meant to go among the children.
 */
import type { ReactNode } from 'react'
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native'

import { formatSoldOrdersDate } from '#/app/helpers/dates'
import type { ISODate } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { APP_COLORS, commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  color: string
  icon: ImageRequireSource
  /** The line leads on to the next step. */
  isLast?: boolean
  children: ReactNode
}

/** A step's circle on the dashed line, and beside it what there is to read. */
export const TrackerRow = ({ color, icon, isLast = false, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.rail}>
      <View style={[styles.circle, commonStyles.shadow, { backgroundColor: color }]}>
        <Image source={icon} style={styles.icon} />
      </View>
      {!isLast && (
        <View style={styles.line}>
          <View style={styles.dashes} />
        </View>
      )}
    </View>
    <View style={styles.words}>{children}</View>
  </View>
)

type TitleProps = { title: string; color: string; date?: ISODate | null }

/**
 * A fragment, so that title and date become direct children of the row's `words` and take its gap.
 * A null or missing date leaves out the clock too.
 */
export const RowTitle = ({ title, color, date }: TitleProps) => (
  <>
    <AppText size={16} weight="bold" color={color}>
      {title}
    </AppText>
    {date && (
      <View style={styles.date}>
        <Image source={Images.clockSold} />
        <AppText size={11} color={PALETTE.grey_500}>
          {formatSoldOrdersDate(date)}
        </AppText>
      </View>
    )}
  </>
)

/**
 * Half of it is the radius, 18, which makes the square round. It has to be defined before the
 * stylesheet, which reads it as the module loads.
 */
const CIRCLE = 36

/**
 * The space between rows is bottom padding in `words`, inside the row; as a margin it would
 * interrupt the line. In `dashes`, a box 4 wide sits in a window 1 wide, so only its left border
 * is seen, and the margin of -1 pushes its top and bottom borders out of view.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  rail: { alignItems: 'center' },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: CIRCLE / 2,
    borderColor: PALETTE.WHITE,
  },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  // Phones draw dashes only around a whole box, of which this shows one side.
  line: { flex: 1, width: 1, overflow: 'hidden' },
  dashes: {
    flex: 1,
    width: 4,
    marginVertical: -1,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: APP_COLORS.lightRust,
  },
  words: { flex: 1, gap: verticalScale(4), paddingTop: 6, paddingBottom: verticalScale(24) },
  date: { flexDirection: 'row', alignItems: 'center', gap: 6 },
})
