/*
 * Describes the listing that a price would produce, in one of two layouts: a badge with a list of
 * advantages for an excellent price, or a plainer list for any other label. Both layouts are built
 * from the same icon-and-text line and share the line with the expected selling time. Everything
 * follows from the props, so a new label from the price editor switches the layout on the next
 * render.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import type { PriceLabel } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK } from '#/design/inks'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

/**
 * numberOfListings may be left out, as the price editing screen does. The plain layout then says
 * the translated word for multiple, and it does the same for 0.
 */
type Props = { days: number; priceCondition: PriceLabel; numberOfListings?: number }

/** What the price makes of the listing: an amazing one, or one among many. */
export function PriceModalComponent({ days, priceCondition, numberOfListings }: Props) {
  // The remaining labels aren't told apart here: a fair price and an expensive one get the same
  // plain layout.
  const isExcellent = priceCondition === 'Excellent'
  // Built once, ahead of the choice, because both layouts include it at different places. Only one
  // layout is rendered, so its test IDs appear once.
  const sellTime = (
    <Line testIDs={['iconSellTime', 'txtExpectedSellTime']} icon={Images.sellDate}>
      {translate('listingModal.sellIn')}
      <AppText testID="txtNoOfDays" weight="medium" color={GREEN_INK}>
        {` ${days} ${translate('listingModal.days')}`}
      </AppText>
    </Line>
  )

  // In the plain layout, the count and its description are joined by a non-breaking space, so a
  // line break can't separate the number from the first word after it.
  return (
    <View style={styles.card}>
      {isExcellent ? (
        <>
          <Image
            testID="iconEarnedBadge"
            source={byLanguage(Images.amazingListingEn, Images.amazingListingAr)}
            style={styles.badge}
          />
          <View style={styles.lines}>
            <Line testIDs={['iconCheckMark', 'txtEarnedBadge']} icon={Images.earned}>
              {translate('listingModal.earnBadge')}
            </Line>
            <AppText testID="txtAmazingListing" size={18} weight="bold">
              {translate('listingModal.amazingListing')}
            </AppText>
            <Line testIDs={['iconViews', 'txtReceiveViews']} icon={Images.views}>
              {translate('listingModal.receiveViews')}
            </Line>
            {sellTime}
            <Line
              testIDs={['iconHiglyCompetitivePrice', 'txtHiglyCompetitivePrice']}
              icon={Images.hightPrice}
            >
              {translate('listingModal.hightPrice')}
            </Line>
          </View>
        </>
      ) : (
        <View style={styles.lines}>
          <Line testIDs={['iconCheckedCross', 'txtListingConsideration']} icon={Images.averageListing}>
            {translate('listingModal.listingConsider')}
          </Line>
          <AppText testID="txtAverageListing" size={18} weight="bold" color={COLORS.grayText2}>
            {translate('listingModal.averageListing')}
          </AppText>
          {sellTime}
          <Line testIDs={['iconHighPrice', 'txtHighPriceDisclaimer']} icon={Images.hightPrice}>
            <AppText weight="medium" color={COLORS.black}>
              {numberOfListings || translate('listingModal.multiple')}
            </AppText>
            {`\u00a0${translate('listingModal.priceRangeExListings')}`}
          </Line>
        </View>
      )}
    </View>
  )
}

/**
 * The test IDs are a pair in fixed order, icon first and text second. The icon is a number because
 * React Native represents a bundled image as a numeric asset reference.
 */
type LineProps = { testIDs: [icon: string, text: string]; icon: number; children: ReactNode }

/**
 * The name icon is taken by the first test ID, so the image prop is renamed to source while
 * destructuring. Children may mix strings and nested text, since they are placed inside a text
 * element.
 */
const Line = ({ testIDs: [icon, text], icon: source, children }: LineProps) => (
  <View style={styles.line}>
    <Image testID={icon} source={source} style={styles.icon} />
    <AppText testID={text} size={12} color={PALETTE.grey_600} style={styles.text}>
      {children}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    padding: horizontalScale(14),
    borderRadius: 10,
    backgroundColor: COLORS.aliceBlue,
  },
  badge: { width: 98, height: 72, resizeMode: 'contain' },
  lines: { flex: 1, gap: verticalScale(6) },
  line: { flexDirection: 'row', gap: horizontalScale(8) },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  text: { flex: 1 },
})
