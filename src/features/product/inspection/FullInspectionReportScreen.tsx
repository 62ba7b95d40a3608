/*
 * Draws the full inspection report as a scrolling list of sections, below a header that leads
 * back. The counted report and an optional section index arrive in the route params, so nothing is
 * fetched here. Once the list has been laid out it scrolls to that index, using offsets that
 * `sectionLayout` works out from the number of checks. This holds while the drawn heights match
 * the constants of `./layout`, which the styles here share with `sectionLayout`.
 */
import { useRef } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import type { CountedInspections } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { isRTL } from '#/platform/direction'
import { FlatList, type FlatListRef } from '#/platform/lists'

import { MARK, ROW_HEIGHT, SECTION_GAP, sectionLayout, TITLE_GAP, TITLE_HEIGHT } from './layout'

type Section = CountedInspections['details'][number]

/** Every check of a car's inspection, opened at the section that was pressed. */
export function FullInspectionReportScreenComponent({
  route,
  navigation,
}: ScreenProps<'FullInspectionReportScreen'>) {
  const { inspectionReport, focusedSection } = route.params
  const list = useRef<FlatListRef<Section>>(null)

  // Runs from the list's `onLayout`, because before that the ref can still be empty and the list
  // has no height to scroll within. A later change of layout, such as a rotation, runs it again.
  function scrollToFocusedSection() {
    // An index of 0 is skipped just like undefined, which loses nothing on opening, as the list
    // starts at its first section anyway. An index of 1 scrolls to the second section.
    if (focusedSection) list.current?.scrollToIndex({ index: focusedSection, animated: true })
  }

  // `getItemLayout` lets the list jump to a section that it hasn't measured. Its offsets leave out
  // the top padding of `styles.content`, so a title that was jumped to stands that far below the
  // edge.
  return (
    <Screen isFixed header={<Head onBack={() => navigation.goBack()} />}>
      <FlatList
        ref={list}
        testID="listInspections"
        tabIndex={0}
        data={inspectionReport.details}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <CardBoundary record={item}>
            <InspectionSection section={item} />
          </CardBoundary>
        )}
        getItemLayout={(sections, index) => sectionLayout(sections ?? [], index)}
        onLayout={scrollToFocusedSection}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
    </Screen>
  )
}

function Head({ onBack }: { onBack: () => void }) {
  const { top } = useSafeAreaInsets()
  // On an iPhone the screen is a card that begins below the status bar.
  return (
    <View style={[styles.head, { paddingTop: Platform.OS === 'ios' ? 0 : top }]}>
      <PressNativeTouchable onPress={onBack} hitSlop={7} style={styles.back}>
        <AppImage source={Images.chevronRight} contentFit="contain" style={styles.arrow} />
        <AppText size={14} weight="medium">
          {translate('back')}
        </AppText>
      </PressNativeTouchable>
      <AppText accessibilityRole="header" size={20} weight="semi_bold">
        {translate('sppInspectionReport.inspectionReport')}
      </AppText>
    </View>
  )
}

/**
 * The title stays on one line and ignores the system's font scaling, since its height is part of
 * the computed offsets. A check's icon and spoken label both follow from whether `status` is
 * truthy. A section without checks still gets its title, over an empty box.
 */
const InspectionSection = ({ section }: { section: Section }) => (
  <View>
    <AppText
      accessibilityRole="header"
      size={16}
      weight="medium"
      color={PALETTE.BRAND_COLOR}
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      style={styles.title}
    >
      {byLanguage(section.nameEn, section.nameAr)}
    </AppText>
    <View style={styles.box}>
      {section.checks.map(({ nameEn, nameAr, status }, index) => (
        <View key={index} style={[styles.check, index < section.checks.length - 1 && styles.line]}>
          <AppText size={14} numberOfLines={2} style={styles.name}>
            {byLanguage(nameEn, nameAr)}
          </AppText>
          <View
            accessible
            accessibilityRole="image"
            accessibilityLabel={translate(`sppInspectionReport.${status ? 'passed' : 'imperfection'}`)}
          >
            <AppImage
              source={status ? Images.tickCircleOpaque : Images.infoCircleOpaque}
              contentFit="contain"
              style={styles.mark}
            />
          </View>
        </View>
      ))}
    </View>
  </View>
)

/**
 * `title`, `box` and `check` must add up to what `sectionLayout` returns. Vertical padding on the
 * box, or a row that grows with its text, would make jumps land in the wrong place. The line
 * between rows is drawn inside the fixed row height, so it adds nothing. The chevron points right
 * by itself, so it is mirrored for left-to-right text to point back.
 */
const styles = StyleSheet.create({
  head: {
    ...SHADOWS.S_SHADOW,
    zIndex: 1,
    gap: verticalScale(4),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(16),
    backgroundColor: PALETTE.WHITE,
  },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44, gap: 2 },
  arrow: {
    width: horizontalScale(18),
    height: horizontalScale(18),
    transform: [{ scaleX: isRTL ? 1 : -1 }],
  },
  content: { paddingTop: verticalScale(26), paddingHorizontal: horizontalScale(16) },
  title: { height: TITLE_HEIGHT, lineHeight: TITLE_HEIGHT, marginBottom: TITLE_GAP },
  box: {
    marginBottom: SECTION_GAP,
    paddingHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  check: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  line: { borderBottomWidth: 1, borderColor: `${PALETTE.grey_500}1A` },
  name: { flex: 1 },
  mark: { width: MARK, height: MARK },
})
