/*
 * Draws one review: the name, a line with date and stars, and the text if there is one. It holds
 * no state and relies on the list to say which row is the last.
 */
import { StyleSheet, View } from 'react-native'

import { formatGeneralDate } from '#/app/helpers/dates'
import type { Review } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import { Stars } from './Stars'

type Props = { review: Review; isLast: boolean }

/**
 * `!!` makes a boolean of the description, so an empty one adds neither a text nor the gap before
 * it.
 */
export const SellerReviewComponent = ({ review, isLast }: Props) => (
  <View style={[styles.review, isLast && styles.last]}>
    <AppText testID="txtReviewerName" size={14} weight="medium">
      {review.reviewerName}
    </AppText>
    <View style={styles.row}>
      <AppImage testID="iconTimer" source={Images.clock} contentFit="contain" style={styles.clock} />
      <AppText testID="txtDate" size={12} color={PALETTE.grey_400} style={styles.date}>
        {formatGeneralDate(review.createdAt)}
      </AppText>
      <Stars testID="iconStar" rate={review.rate} size={horizontalScale(14)} />
    </View>
    {!!review.description && (
      <AppText testID="txtReviewComment" size={14} color={PALETTE.grey_500}>
        {review.description}
      </AppText>
    )}
  </View>
)

/**
 * `last` follows `review` in the style array, so its width of 0 beats the 1 and removes the
 * dividing line. `date` takes the spare width, which pushes the stars to the end of the row.
 */
const styles = StyleSheet.create({
  review: {
    gap: verticalScale(6),
    marginHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(16),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  last: { borderBottomWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  clock: { width: horizontalScale(14), height: horizontalScale(14) },
  date: { flex: 1 },
})
