import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { Fragment } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { readProfile } from '#/data/profile'
import type { Profile } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { APP_COLORS, COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { type Band, bandOf, fillOf } from './rate'

/** How much the user has sold and bought, and how reliably. */
export function VelmoUserRate({ user: known }: { user: Profile }) {
  const isFocused = useIsFocused()
  const { data: user = known } = useQuery({
    queryKey: ['Seller Statistics', known._id],
    queryFn: readProfile,
    enabled: isFocused,
  })
  if (!user.listings) return null

  const { sold_listings = 0, active_listings = 0, completed_sales, purchased_products } = user.listings
  const rate = user.rates?.completion_rate
  const band = bandOf(user.listings, rate)

  return (
    <View style={styles.block}>
      <View style={styles.strip}>
        {[
          { caption: translate('statisticsListingBanner.soldListings'), count: sold_listings },
          { caption: translate('statisticsListingBanner.activeListings'), count: active_listings },
          { caption: translate('statisticsListingBanner.completedsales'), count: completed_sales },
          { caption: translate('statisticsListingBanner.purchased'), count: purchased_products },
        ].map(({ caption, count }, index) => (
          <Fragment key={caption}>
            {index > 0 && <View style={styles.rule} />}
            <View style={styles.column}>
              <AppText size={11} align="center" color={PALETTE.grey_600}>
                {caption}
              </AppText>
              <AppText weight="medium" color={COLORS.primaryBlue}>
                {count}
              </AppText>
            </View>
          </Fragment>
        ))}
      </View>
      {band && (
        <UserCompletionRate band={band} rate={rate} completed={completed_sales} sold={sold_listings} />
      )}
    </View>
  )
}

const LOOKS: Record<Band, { ink: string; pill: string; message: string; messageInk: string }> = {
  zeroRateSeller: {
    ink: APP_COLORS.primaryBlue,
    pill: '#F4F8FA',
    message: '#F4F8FA',
    messageInk: APP_COLORS.lightBlack,
  },
  lowRateSeller: { ink: '#C62828', pill: '#fef7f6', message: '#F4F8FA', messageInk: '#C62828' },
  medRateSeller: { ink: '#A15C00', pill: '#fffaf4', message: '#fef7f6', messageInk: APP_COLORS.lightBlack },
  proRateSeller: { ink: '#12794F', pill: '#dcebfb', message: '#F4F8FA', messageInk: APP_COLORS.lightBlack },
}

type RateProps = { band: Band; rate: number | undefined; completed: number; sold: number }

function UserCompletionRate({ band, rate = 0, completed, sold }: RateProps) {
  const { ink, pill, message, messageInk } = LOOKS[band]
  const hasProgress = band !== 'zeroRateSeller'
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <AppText testID="txtSellerType" size={15} weight="bold" color={ink} style={styles.words}>
          {translate(`${band}.title`)}
        </AppText>
        <AppText
          testID="txtCount"
          size={10}
          weight="medium"
          color={ink}
          style={[styles.pill, { backgroundColor: pill }]}
        >
          {`${completed} ${translate(`${band}.outOf`).trim()} ${sold}`}
          <AppText testID="txtCompletedListing">{translate(`${band}.completedListing`)}</AppText>
        </AppText>
      </View>
      <AppText testID="txtRatingDescription" size={11} weight="medium">
        {[translate(`${band}.descriptio1`), hasProgress && translate(`${band}.descriptio2`)]
          .filter(Boolean)
          .join(' ')}
      </AppText>
      {hasProgress && (
        <View>
          <AppText testID="txtCurrentSales" size={10} color={PALETTE.grey_600}>
            {translate(`${band}.currentSales`)}
          </AppText>
          <View style={styles.bar}>
            <Image testID="iconRateBad" source={Images.badRate} style={styles.face} />
            <View style={styles.track}>
              <View style={[styles.fill, { width: `${fillOf(rate)}%`, backgroundColor: ink }]} />
              <View style={[styles.disc, { backgroundColor: ink }]}>
                <AppText
                  testID="txtCompletionRateValue"
                  maxFontSizeMultiplier={1}
                  size={10}
                  weight="bold"
                  color={COLORS.white}
                >
                  {`${Math.round(rate)}%`}
                </AppText>
              </View>
            </View>
            <Image testID="iconRateGood" source={Images.goodRate} style={styles.face} />
          </View>
          <View style={styles.head}>
            <AppText testID="txtFrom" size={10} color={PALETTE.grey_600} style={styles.words}>
              {translate(`${band}.from`)}
            </AppText>
            <AppText testID="txtTo" size={10} color={PALETTE.grey_600}>
              {translate(`${band}.to`)}
            </AppText>
          </View>
        </View>
      )}
      <AppText
        testID="txtRatingMsg"
        size={10}
        color={messageInk}
        style={[styles.message, { backgroundColor: message }]}
      >
        {`${translate(`${band}.message1`)} ${translate(`${band}.message2`)}`}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: verticalScale(12) },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: verticalScale(12),
    borderRadius: 10,
    backgroundColor: APP_COLORS.delivery,
  },
  column: { flex: 1, alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  rule: { width: 1, height: 35, backgroundColor: COLORS.border },
  box: {
    gap: verticalScale(10),
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: APP_COLORS.disabled,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  words: { flex: 1 },
  pill: { overflow: 'hidden', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 20 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: verticalScale(6),
    paddingHorizontal: 3,
    borderWidth: 2,
    borderRadius: 20,
    borderColor: APP_COLORS.disabled,
  },
  face: { width: 25, height: 25, borderRadius: 13 },
  track: { flex: 1, height: 36, flexDirection: 'row', alignItems: 'center', paddingEnd: 30 },
  fill: { height: 15 },
  disc: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    marginStart: -5,
    borderWidth: 2,
    borderRadius: 18,
    borderColor: COLORS.white,
  },
  message: { overflow: 'hidden', padding: 10, borderRadius: 5 },
})
