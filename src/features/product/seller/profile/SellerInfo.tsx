/*
 * Draws the seller's picture, name, rating, joining date and counts, and records a visit once it
 * is mounted. The rating is worked out once, so the screen and the event use the same rule for a
 * seller without one. The event also needs the stored user, which is read asynchronously and does
 * not hold up the drawing.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import useLatestCallback from 'use-latest-callback'

import { formatGeneralDate } from '#/app/helpers/dates'
import type { Seller } from '#/data/records'
import { readUser } from '#/data/storedUser'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { trackEvent } from '#/platform/engagement'

import { USUAL_RATE } from '../rating'

type Props = { sellerInfo: Seller; sellerRate: number | undefined }

/** Who the seller is, and how much they have sold. */
export function SellerInfo({ sellerInfo, sellerRate }: Props) {
  const { name, profilePic, createdDate, listings } = sellerInfo
  // `||` rather than `??`, because a rate of 0 means unrated just as undefined does: 0 becomes
  // 4.5, 3.7 stays 3.7.
  const rate = sellerRate || USUAL_RATE
  // The callback keeps one identity over all renders, so the effect below runs once per mount and
  // a later change of the rating sends no second event.
  const countVisit = useLatestCallback(async () => {
    const user = await readUser()
    // A visit without a known buyer is not recorded, as the event names both sides.
    if (!user?.user_id) return
    trackEvent('Visited_Seller_Profile', {
      SellerID: sellerInfo._id,
      BuyerID: user.user_id,
      'Seller Rating': rate,
    })
  })
  // `void` drops the promise: React takes what an effect returns for its cleanup, which must be a
  // function or undefined.
  useEffect(() => void countVisit(), [countVisit])

  return (
    <View style={styles.block}>
      <AppImage testID="imgSellerProfile" source={profilePic || Images.emptyAvatar} style={styles.picture} />
      <View style={[styles.row, styles.title]}>
        <AppText
          testID="txtSellerName"
          accessibilityRole="header"
          size={16}
          weight="semi_bold"
          numberOfLines={1}
          style={styles.name}
        >
          {name}
        </AppText>
        <AppText testID="txtSellerRating" size={14} weight="medium">
          {rate}
        </AppText>
        <AppImage testID="iconStar" source={Images.starTag} style={styles.star} />
      </View>
      <AppText testID="txtSellerJoiningInfo" size={12} color={PALETTE.grey_400} align="center">
        {`${translate('sellerProfile.sellerAtVelmoSince')} ${formatGeneralDate(createdDate)}`}
      </AppText>
      <View style={[styles.row, styles.counts]}>
        <Count
          testID="txtListingCount"
          value={listings.active_listings}
          titleID="txtTotalListings"
          title={translate('sellerProfile.totalListings')}
        />
        <AppImage source={Images.verticleLine} style={styles.verticalLine} />
        <Count
          testID="txtSoldCount"
          value={listings.sold_listings}
          titleID="txtSold"
          title={translate('sellerProfile.sold')}
        />
      </View>
      <AppImage source={Images.horizontalLine} style={styles.horizontalLine} />
    </View>
  )
}

type CountProps = { testID: string; value: number | undefined; titleID: string; title: string }

/**
 * The default steps in when the seller's record lacks the count, so 0 is drawn instead of a gap.
 */
const Count = ({ testID, value = 0, titleID, title }: CountProps) => (
  <View style={styles.count}>
    <AppText testID={testID} size={16} weight="semi_bold" align="center">
      {value}
    </AppText>
    <AppText testID={titleID} size={12} color={PALETTE.grey_400} align="center">
      {title}
    </AppText>
  </View>
)

/**
 * Width, height and radius all derive from this, which keeps the picture round.
 */
const PICTURE = horizontalScale(90)

/**
 * `title` is at most as wide as the block and `name` alone may shrink, so a long name is cut and
 * the rating and star stay visible. Both counts have `flex: 1`, which keeps the line in the middle
 * whatever the numbers are.
 */
const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  title: { maxWidth: '100%', paddingHorizontal: horizontalScale(16) },
  name: { flexShrink: 1 },
  star: { width: horizontalScale(16), height: horizontalScale(16) },
  counts: { alignSelf: 'stretch' },
  count: { flex: 1 },
  verticalLine: { width: 1, height: verticalScale(34) },
  horizontalLine: { width: '80%', height: 1 },
})
