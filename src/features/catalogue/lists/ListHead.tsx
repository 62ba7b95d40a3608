/*
 * Draws the caller's content, then a row with title, count and two layout buttons, and below it a
 * VAT note if the setting asks for one. The chosen layout isn't kept here: a press reports the
 * wanted one through `onChange`, and the highlight moves once the parent passes a new `isGrid`.
 */
import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = {
  /**
   * An empty string falls back to the general title too.
   */
  title?: string
  /**
   * Turned into a boolean before `&&`, since a bare 0 would be rendered as text outside a text
   * component, which React Native rejects.
   */
  total?: number
  isGrid: boolean
  /**
   * Also called on a press of the current layout, so the receiver has to compare if it acts on
   * changes only.
   */
  onChange: (isGrid: boolean) => void
  children?: ReactNode
}

/** The header of a product list: title, number of products and the layout switch. */
export function ListHead({ title, total, isGrid, onChange, children }: Props) {
  const pricesLackVat = useSetting('show_product_listing_price')
  return (
    <View>
      {children}
      <View style={styles.head}>
        <View style={styles.row}>
          <View style={styles.start}>
            <AppText
              testID="txtScreenTitle"
              accessibilityRole="header"
              numberOfLines={2}
              size={18}
              weight="semi_bold"
              color={PALETTE.BLACK}
              style={styles.title}
            >
              {title || translate('availableProducts')}
            </AppText>
            {!!total && (
              <View style={styles.badge}>
                <AppText testID="txtTotalProductValue" size={10} weight="semi_bold" color={PALETTE.grey_500}>
                  {total}
                </AppText>
              </View>
            )}
          </View>
          <LayoutButton
            testID="iconGrid"
            label={translate('showGrid')}
            icon={Images.squaresFour}
            isCurrent={isGrid}
            onPress={() => onChange(true)}
          />
          <LayoutButton
            testID="iconList"
            label={translate('showList')}
            icon={Images.rowVertical}
            isCurrent={!isGrid}
            onPress={() => onChange(false)}
          />
        </View>
        {pricesLackVat && (
          <AppText testID="txtVatInfo" size={12} color={PALETTE.grey_300}>
            {translate('vatInfo')}
          </AppText>
        )}
      </View>
    </View>
  )
}

type ButtonProps = {
  testID: string
  label: string
  icon: ImageSourcePropType
  /**
   * The two buttons get `isGrid` and its opposite, so exactly one is selected, for the eye and for
   * screen readers.
   */
  isCurrent: boolean
  onPress: () => void
}

/**
 * The pressable area is larger than the visible box centred in it. The `testID` is on the icon,
 * not on the pressable.
 */
const LayoutButton = ({ testID, label, icon, isCurrent, onPress }: ButtonProps) => (
  <PressNativeTouchable
    accessibilityLabel={label}
    accessibilityState={{ selected: isCurrent }}
    onPress={onPress}
    style={styles.button}
  >
    <View style={[styles.box, isCurrent && styles.currentBox]}>
      <Image testID={testID} source={icon} style={[styles.icon, isCurrent && styles.currentIcon]} />
    </View>
  </PressNativeTouchable>
)

/**
 * The side of the area that reacts to a touch. Two neighbours touch each other, which leaves 44 -
 * 25 = 19 between their visible boxes.
 */
const REACH = 44
const BOX = 25

/**
 * The negative `marginEnd` of `row`, (25 - 44) / 2 = -9.5, cancels the empty margin around the
 * last box, so that the box itself lines up with the padding of `head`. The title may shrink, so a
 * long one wraps instead of pushing the count and the buttons out.
 */
const styles = StyleSheet.create({
  head: {
    marginTop: verticalScale(24),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
  row: { flexDirection: 'row', alignItems: 'center', marginEnd: (BOX - REACH) / 2 },
  start: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  badge: {
    width: 30,
    height: 30,
    marginHorizontal: horizontalScale(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: PALETTE.GREY_200,
  },
  button: { width: REACH, height: REACH, alignItems: 'center', justifyContent: 'center' },
  box: { width: BOX, height: BOX, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  currentBox: { backgroundColor: PALETTE.GREY_200 },
  icon: { width: 15, height: 15, resizeMode: 'contain', tintColor: PALETTE.grey_300 },
  currentIcon: { tintColor: PALETTE.grey_600 },
})
