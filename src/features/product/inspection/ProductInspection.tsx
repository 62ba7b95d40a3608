/*
 * Draws the inspection card of a car's page: a coloured band with the date, a legend for the two
 * icons, a row per section with its counts, and a link to the full report. The counts come ready
 * in `inspectionReport`, so nothing is added up here. Rows and link go through the same navigation
 * helper, which hands the whole report on, so the next screen has its data at once. They differ in
 * whether a section index goes along.
 */
import { StyleSheet, View } from 'react-native'

import type { CountedInspections } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { isRTL } from '#/platform/direction'

/**
 * The report must already be counted and present. Deciding whether a car has one is left to
 * whoever draws this card.
 */
type Props = { inspectionReport: CountedInspections }

/** What an inspection of the car has found, section by section. Each leads to its checks. */
export function ProductInspection({ inspectionReport }: Props) {
  const { date, details } = inspectionReport
  // The index is the section's position in `details`, counted from 0, and the full report uses it
  // as a list index. Pressing the second row therefore sends 1. Both screens must keep the
  // sections in the same order, or a press would open the wrong one.
  const goToFullInspection = (focusedSection?: number) =>
    navigate('FullInspectionReportScreen', { inspectionReport, focusedSection })

  // A count of zero leaves its mark out, so a section with 4 passed and 0 failed shows one mark.
  // The comparison with 0 matters: a bare `count &&` would yield the number 0, which React Native
  // can't draw outside a text. The link wraps its call in an arrow function, because otherwise the
  // press event would be passed as the focused section. The date is joined to its label with no
  // space added between them.
  return (
    <View style={styles.card}>
      <View style={styles.band}>
        <AppImage source={Images.shieldVelmo} contentFit="contain" style={styles.shield} />
        <View style={styles.texts}>
          <AppText accessibilityRole="header" size={16} weight="semi_bold" color={PALETTE.WHITE}>
            {translate('sppInspectionReport.headerTitle')}
          </AppText>
          <AppText size={12} color={PALETTE.WHITE}>
            {translate('sppInspectionReport.inspectedOn') + dateText(date, 'Do MMMM YYYY')}
          </AppText>
        </View>
      </View>
      <View style={styles.intro}>
        <AppText size={16} weight="semi_bold">
          {translate('sppInspectionReport.pointsChecked', { num: 200 })}
        </AppText>
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('sppInspectionReport.descriptionSubtitle')}
        </AppText>
        <View style={styles.legend}>
          <Mark icon={Images.tickCircle} text={translate('sppInspectionReport.passed')} />
          <Mark icon={Images.infoCircle} text={translate('sppInspectionReport.imperfection')} />
        </View>
      </View>
      <View style={styles.rows}>
        {details.map((section, index) => (
          <CardBoundary key={index} record={section}>
            <PressNativeTouchable onPress={() => goToFullInspection(index)} style={styles.row}>
              <AppText size={14} weight="medium" style={styles.name}>
                {byLanguage(section.nameEn, section.nameAr)}
              </AppText>
              {section.passedInspections > 0 && (
                <Mark icon={Images.tickCircle} text={section.passedInspections} color={PALETTE.SUCCESS} />
              )}
              {section.failedInspections > 0 && (
                <Mark icon={Images.infoCircle} text={section.failedInspections} color={PALETTE.PROGRESS} />
              )}
              <AppImage source={Images.chevronRight} contentFit="contain" style={styles.arrow} />
            </PressNativeTouchable>
          </CardBoundary>
        ))}
      </View>
      <PressNativeTouchable onPress={() => goToFullInspection()} style={styles.link}>
        <AppText size={14} weight="medium" color={PALETTE.BRAND_COLOR} style={styles.underlined}>
          {translate('sppInspectionReport.viewFullInspection')}
        </AppText>
      </PressNativeTouchable>
    </View>
  )
}

/**
 * `text` takes a number for the counts of a row and a translated string for the legend. `icon` is
 * the number that React Native gives a bundled image.
 */
type MarkProps = { icon: number; text: string | number; color?: string }

/**
 * Serves both the legend and the rows, so a change to its size or gap shows in both. The colour
 * applies to the text and leaves the icon as it is.
 */
const Mark = ({ icon, text, color }: MarkProps) => (
  <View style={styles.mark}>
    <AppImage source={icon} contentFit="contain" style={styles.icon} />
    <AppText size={12} weight="medium" color={color}>
      {text}
    </AppText>
  </View>
)

/**
 * `overflow: 'hidden'` lets the rounded corners of the card cut off the coloured band. The name
 * takes the free width of a row, which pushes the marks and the chevron to its end. The chevron
 * points onwards, so it is mirrored for right-to-left text.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: PALETTE.WHITE },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(16),
    backgroundColor: PALETTE.INFO,
  },
  shield: { width: horizontalScale(34), height: horizontalScale(40) },
  texts: { flex: 1 },
  intro: { gap: verticalScale(6), padding: horizontalScale(16) },
  legend: { flexDirection: 'row', gap: horizontalScale(20), marginTop: verticalScale(8) },
  mark: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  icon: { width: horizontalScale(18), height: horizontalScale(18) },
  rows: { marginHorizontal: horizontalScale(16), borderTopWidth: 1, borderColor: PALETTE.GREY_200 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  name: { flex: 1 },
  arrow: {
    width: horizontalScale(16),
    height: horizontalScale(16),
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
  link: { alignSelf: 'center', padding: horizontalScale(16) },
  underlined: { borderBottomWidth: 1, borderColor: PALETTE.BRAND_COLOR },
})
