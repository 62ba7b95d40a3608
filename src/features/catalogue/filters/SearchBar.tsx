/*
 * Renders the row with the search field, an optional back button and an optional filter button.
 * Pressing the field leaves for the search screen, while the filter button works on the sheet
 * state held here. `FiltersPopUp` receives that state together with its setter, so the button and
 * the popup change the same value. The popup is also mounted without a filter button when the
 * introduction is due.
 */
import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { useRemoteConfig } from '#/app/config/remoteConfig'
import type { Filters } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useHasRendered } from '#/design/useHasRendered'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { isRTL } from '#/platform/direction'

import { FiltersPopUp, type Sheet, showFilters } from './FiltersPopUp'

/**
 * Everything is optional: without props only the search field is shown, with the translated
 * placeholder. An empty `valueTerm` counts as absent too, because the text falls back with `||`.
 */
type Props = {
  /** The initial selection of the filter sheet. */
  filters?: Filters
  /** Shows an introduction to the filters, once per device, while the remote configuration asks for it. */
  showPopUp?: boolean
  withBack?: boolean
  withFilter?: boolean
  /** Adds a second line with the number of products, which makes the bar higher. */
  productsCount?: string
  /** The current search text, shown in place of the placeholder. */
  valueTerm?: string
}

/** Roughly what the whole marketplace offers. */
export const PRODUCTS_COUNT = '14000'

/** The bar at the top of the catalogue's screens, which opens the search and the filters. */
export function SearchBar({ filters, showPopUp, withBack, withFilter, productsCount, valueTerm }: Props) {
  // Undefined until the filter button or the popup sets it. It lives here because both need to
  // change it.
  const [sheet, setSheet] = useState<Sheet>()
  // Holds the popup back until this turns true, whatever the other conditions say.
  const hasRendered = useHasRendered()
  const { showWelcomePopUp, isConfigLoaded } = useRemoteConfig()
  // All three must hold: the screen allows the introduction, the configuration asks for it, and
  // the configuration has loaded. A flag that is set before loading has finished therefore shows
  // nothing.
  const isIntroduced = showPopUp && showWelcomePopUp && isConfigLoaded
  // Applied last in each style list, so it overrides the normal height of the back button, the
  // field and the filter button alike. With a count of "14000" all three become
  // `verticalScale(60)` high; without one, or with an empty one, undefined is ignored and they
  // stay at `HEIGHT`. Pass it to any new box in the row, or the boxes will differ in height.
  const height = productsCount ? styles.high : undefined
  return (
    <View style={styles.bar}>
      {withBack && <BackIcon style={height} />}
      <PressNativeTouchable onPress={() => navigate('SearchBarScreen')} style={[styles.field, height]}>
        <AppImage
          testID="iconSearch"
          source={Images.searchNormal}
          tintColor={PALETTE.grey_600}
          style={styles.glass}
        />
        <View style={styles.texts}>
          <AppText
            testID="txtSearchTooltip"
            numberOfLines={1}
            size={14}
            weight="medium"
            color={PALETTE.grey_600}
            style={styles.term}
          >
            {valueTerm || translate('search')}
          </AppText>
          {!!productsCount && (
            <AppText testID="txtSearchInProducts" numberOfLines={1} size={11} color={PALETTE.grey_300}>
              {translate('searchInMoreProducts', { productsCount })}
            </AppText>
          )}
        </View>
      </PressNativeTouchable>
      {withFilter && (
        <PressNativeTouchable
          testID="btnFilter"
          accessibilityLabel={translate('filter')}
          onPress={() => showFilters(setSheet)}
          style={[styles.button, styles.filter, height]}
        >
          <AppImage
            testID="iconFilter"
            source={Images.filterSetting}
            contentFit="contain"
            style={styles.sliders}
          />
        </PressNativeTouchable>
      )}
      {hasRendered && (withFilter || isIntroduced) && (
        <FiltersPopUp sheet={sheet} onChange={setSheet} filters={filters} showPopUp={isIntroduced} />
      )}
    </View>
  )
}

/**
 * `style` comes after the button's own styles, so a caller can override them, as the bar does with
 * the height.
 */
type BackIconProps = { onPress?: () => void; style?: StyleProp<ViewStyle> }

/**
 * The default goes back one screen; a given `onPress` replaces it entirely. Wrapping `goBack` in a
 * function keeps the press event from reaching it as an argument.
 */
export const BackIcon = ({ onPress = () => goBack(), style }: BackIconProps) => (
  <PressNativeTouchable
    testID="btnBack"
    accessibilityLabel={translate('back')}
    onPress={onPress}
    style={[styles.button, styles.back, style]}
  >
    <AppImage testID="iconBack" source={Images.newArrow} contentFit="contain" style={styles.arrow} />
  </PressNativeTouchable>
)

/**
 * Must stand above `styles`, which reads it as soon as the module loads. The components above can
 * use both, because they read them only when rendering.
 */
const HEIGHT = verticalScale(50)

/**
 * `marginStart` and `marginEnd` follow the reading direction, so the gaps stay between the field
 * and its buttons in both layouts. The arrow's image is mirrored in left-to-right layouts and
 * drawn unchanged in right-to-left ones.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', marginHorizontal: horizontalScale(16) },
  high: { height: verticalScale(60) },
  field: {
    flex: 1,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 5,
    backgroundColor: PALETTE.GREY_100,
  },
  glass: { width: 15, height: 15 },
  texts: { flex: 1 },
  term: { opacity: 0.6 },
  button: {
    width: horizontalScale(50),
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  back: { marginEnd: horizontalScale(10) },
  filter: { marginStart: horizontalScale(10) },
  sliders: { width: 17, height: 17 },
  arrow: { width: 19, height: 17, transform: [{ scaleX: isRTL ? 1 : -1 }] },
})
