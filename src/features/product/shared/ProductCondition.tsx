/*
 * Draws a product's condition in one of two ways. It first looks for a banner that matches the
 * app's language and the place named in the details, and if that has a url, the banner is all that
 * appears. Otherwise a titled card shows the grade as a coloured chip beside three lines of text.
 * Colours come from conditionsStyle and texts from translation keys built from the grade, so a new
 * grade needs both.
 */
import { Image, StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { conditionsStyle, type ListingGrade, type PlacedCondition } from './condition'
import { SectionCard } from './SectionCard'

type Props = {
  /** Holds the grade that is told in words where the condition has no banner. */
  productConditionTrack?: { condition?: ListingGrade }
  /**
   * Partial, so the banners or the place may be missing. Without banners the grade is told in
   * words.
   */
  conditionDetails?: Partial<PlacedCondition>
}

/** A condition's banner for this place and language, or else the grade in words. */
export function ProductCondition({ productConditionTrack, conditionDetails }: Props) {
  // Used as a value to compare with a banner's lang, so these must be the exact codes that banners
  // carry, not words for display.
  const language = byLanguage('EN', 'AR')
  // The first match wins. In English with the source "SPP", a list of AR/SPP, EN/Listing and
  // EN/SPP gives the third.
  const banner = conditionDetails?.banners?.find(
    ({ lang, source }) => lang === language && source === conditionDetails.source,
  )
  // A matching banner without a url counts as none, and the grade in words takes its place.
  if (banner?.url) {
    return (
      <View style={styles.frame}>
        <Photo
          testID="imgProductCondition"
          url={banner.url}
          caller={IMAGE_OPTIMIZATION.CALLER.ADMIN}
          contentFit="contain"
          style={styles.banner}
        />
      </View>
    )
  }

  // The grade may be missing or, whatever its type says, one that conditionsStyle doesn't have.
  // The check with "in" below then leaves only the heading; without it, ConditionName would fail
  // on taking colours from undefined.
  const grade = productConditionTrack?.condition
  return (
    <SectionCard
      title={translate('recommendedPrice.productCondition')}
      titleTestID="txtProductConditionHeading"
    >
      {grade && grade in conditionsStyle && (
        <View style={styles.row}>
          <ConditionName condition={grade} />
          <ConditionDetails condition={grade} />
        </View>
      )}
    </SectionCard>
  )
}

/**
 * Expects a grade that has been checked already. For "goodCondition" the text's key is
 * recommendedPrice.goodCondition.title.
 */
function ConditionName({ condition }: { condition: ListingGrade }) {
  const { bgColor, txtColor } = conditionsStyle[condition]
  return (
    <View style={[styles.chip, { backgroundColor: bgColor }]}>
      <AppText testID="txtProductCondition" size={12} weight="bold" color={txtColor}>
        {translate(`recommendedPrice.${condition}.title`)}
      </AppText>
    </View>
  )
}

/**
 * Draws exactly three lines, so each grade needs the texts desc1, desc2 and desc3. Line breaks
 * become spaces, and the text wraps to the width it has here.
 */
const ConditionDetails = ({ condition }: { condition: ListingGrade }) => (
  <View style={styles.details}>
    {(['desc1', 'desc2', 'desc3'] as const).map((line) => (
      <View key={line} style={styles.line}>
        <Image source={Images.point} style={styles.point} />
        <AppText testID="txtProductConditionDesc" size={12} weight="medium" style={styles.text}>
          {/* The texts are broken for a narrower place. */}
          {translate(`recommendedPrice.${condition}.${line}`).replaceAll('\n', ' ')}
        </AppText>
      </View>
    ))}
  </View>
)

/**
 * The point is 6 high on a text line of 19, so a margin of 7 puts it near the middle of the first
 * line: (19 - 6) / 2 is 6.5. At 12 to 7, a banner 336 wide is 196 high.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: 8, backgroundColor: PALETTE.WHITE },
  // The banners' own shape, so that one fills its frame from side to side.
  banner: { width: '100%', aspectRatio: 12 / 7 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: horizontalScale(12) },
  chip: {
    minHeight: verticalScale(30),
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(8),
    borderRadius: 5,
  },
  details: { flex: 1, gap: verticalScale(8) },
  line: { flexDirection: 'row', gap: horizontalScale(10) },
  point: { width: 6, height: 6, marginTop: normalizeFontSize(7) },
  text: { flex: 1, lineHeight: normalizeFontSize(19), color: '#3B4F66' },
})
