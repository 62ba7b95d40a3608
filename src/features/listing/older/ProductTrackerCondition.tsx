import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import type { ListingGrade } from '#/features/product/shared/condition'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

const GRADES = {
  excellent: { name: 'likeNew', marker: 'excellentTrackProduct', at: 'flex-start', ink: '#0B7A4B' },
  goodCondition: { name: 'lightlyUsed', marker: 'goodTrackProduct', at: 'center', ink: '#2F6B37' },
  fair: { name: 'fair', marker: 'noticeTrackProduct', at: 'flex-end', ink: '#5F6340' },
} as const

const BACKGROUNDS = {
  excellent: COLORS.whiteGreenCondition,
  goodCondition: COLORS.lightBgCondition,
  fair: COLORS.fairBgCondition,
}

/** Where the device stands between new and worn. */
export function ProductTrackerCondition({ grade }: { grade: ListingGrade }) {
  const { name, marker, at, ink } = GRADES[grade]
  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <AppText accessibilityRole="header" size={18} weight="bold" color={COLORS.primaryBlue}>
          {translate('productStatus')}
        </AppText>
        <Image source={Images.starTrackProduct} style={styles.star} />
      </View>
      <View style={styles.line}>
        <Image source={Images.trackProduct} style={styles.track} />
        <Image source={Images[marker]} style={[styles.marker, { alignSelf: at }]} />
      </View>
      <View style={styles.row}>
        <AppText
          testID="txtGrade"
          weight="bold"
          color={ink}
          style={[styles.grade, { backgroundColor: BACKGROUNDS[grade] }]}
        >
          {translate(name)}
        </AppText>
        <AppText size={12} weight="medium" style={styles.text}>
          {translate(`${name}Description`)}
        </AppText>
      </View>
    </View>
  )
}

const MARKER = 36

const styles = StyleSheet.create({
  content: { gap: verticalScale(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  star: { width: 20, height: 20, resizeMode: 'contain' },
  line: { height: MARKER, justifyContent: 'center' },
  track: {
    position: 'absolute',
    width: '100%',
    height: 12,
    borderRadius: 5,
    transform: [{ rotate: isRTL ? '0deg' : '180deg' }],
  },
  marker: { width: MARKER, height: MARKER, resizeMode: 'contain' },
  grade: {
    overflow: 'hidden',
    paddingHorizontal: horizontalScale(15),
    paddingVertical: verticalScale(4),
    borderRadius: 10,
  },
  text: { flex: 1 },
})
