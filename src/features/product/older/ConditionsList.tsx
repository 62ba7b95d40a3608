/*
 * Explains the condition grades as a list of cards, each with a coloured chip and three bulleted
 * points. `gradeOf` builds the translation keys from the grade's name, and the texts are looked up
 * when a card is drawn. The chip and the bullets take their colours from `getConditionColor`, so a
 * grade needs an entry there as well as its translations.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { getConditionColor } from '#/app/older/conditionLook'
import { KEY_EXTRACTOR } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { FlatList } from '#/platform/lists'

/**
 * For `fair` this gives `fairOption1` to `fairOption3`. The type parameter and `as const` keep
 * these as literal types, so that they can be checked as translation keys instead of being plain
 * strings.
 */
const gradeOf = <Type extends 'likeNew' | 'lightlyUsed' | 'fair'>(type: Type) =>
  ({ type, option1: `${type}Option1`, option2: `${type}Option2`, option3: `${type}Option3` }) as const

/** The condition grades with three points each, as translation keys. */
export const ConditionsData = [gradeOf('likeNew'), gradeOf('lightlyUsed'), gradeOf('fair')]

/**
 * Derived from the data, so a new grade in `ConditionsData` widens this type by itself.
 */
type Grade = (typeof ConditionsData)[number]

/** Explains the condition grades of used devices. */
export const ConditionsList = ({ data }: { data: readonly Grade[] }) => (
  <FlatList
    data={data}
    keyExtractor={KEY_EXTRACTOR}
    contentContainerStyle={styles.list}
    ListHeaderComponent={
      <View testID="conditionGradingList" style={styles.header}>
        <AppText testID="txtConditionGrading" accessibilityRole="header" size={16} weight="bold">
          {`${translate('conditionGrading')}: `}
        </AppText>
        <AppText testID="txtGradingNote">{translate('conditionGradingNote')}</AppText>
      </View>
    }
    renderItem={({ item }) => <GradeCard grade={item} />}
  />
)

/**
 * Taking `type` out leaves just the three points in `options`, and `Object.values` returns them in
 * the order `gradeOf` wrote them. Any other field added to a grade would be drawn as a bullet too.
 */
function GradeCard({ grade: { type, ...options } }: { grade: Grade }) {
  // `color` serves twice, for the chip's text and for the bullets, while `backgroundColor` fills
  // the chip.
  const { backgroundColor, color } = getConditionColor(type)
  return (
    <View style={styles.card}>
      <View style={[styles.chip, { backgroundColor }]}>
        <AppText testID="txtConditionName" size={12} weight="medium" color={color} align="center">
          {translate(type)}
        </AppText>
      </View>
      {Object.values(options).map((option) => (
        <TitleWithIcon
          key={option}
          title={translate(option)}
          testID={translate(option)}
          circleStyle={{ backgroundColor: color }}
        />
      ))}
    </View>
  )
}

type TitleProps = {
  title: string
  /**
   * Goes into the ids of both bullet and text. The cards pass the translated title, so these ids
   * change with the language.
   */
  testID: string
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  /**
   * Applied after the default style, so a background colour given here replaces the blue one.
   */
  circleStyle?: StyleProp<ViewStyle>
}

/** A bulleted line. */
const TitleWithIcon = ({ title, testID, style, titleStyle, circleStyle }: TitleProps) => (
  <View style={[styles.point, style]}>
    <View testID={`iconCircle_${testID}`} style={[styles.circle, circleStyle]} />
    <AppText
      testID={`txtTitle_${testID}`}
      weight="medium"
      color={COLORS.primaryBlue}
      style={[styles.title, titleStyle]}
    >
      {title}
    </AppText>
  </View>
)

/**
 * `flexShrink` lets a long point wrap beside its bullet instead of running out of the card.
 */
const styles = StyleSheet.create({
  list: { gap: verticalScale(12), padding: horizontalScale(16) },
  header: { gap: verticalScale(4) },
  card: {
    gap: verticalScale(8),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
  },
  chip: { width: horizontalScale(100), paddingVertical: verticalScale(4), borderRadius: 4 },
  point: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8), width: '100%' },
  circle: {
    width: horizontalScale(8),
    height: horizontalScale(8),
    borderRadius: horizontalScale(4),
    backgroundColor: COLORS.primaryBlue,
  },
  title: { maxWidth: '96%', flexShrink: 1 },
})
