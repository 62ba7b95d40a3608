/*
 * Draws a touchable that hands one product to the share hook on a press. The parent may replace
 * its content, its container style or both.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import type { Product } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, SHADOWS } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { useShareProduct } from './useShareProduct'

type Props = {
  /** Absent while it loads: then there is nothing to share. */
  item: Product | undefined
  /** In place of the usual look. */
  children?: ReactNode
  childContainerStyle?: StyleProp<ViewStyle>
}

/** Sends a link to the product to friends. */
export function VelmoShareProduct({ item, children, childContainerStyle }: Props) {
  // Hooks have to run on every render, so this one is called even before the product is there, and
  // the fields read from `item` are then undefined. `disabled` keeps a press from calling the
  // result until `item` has come.
  const shareProduct = useShareProduct({
    productId: item?._id,
    title: byLanguage(item?.models.model_name, item?.models.model_name_ar),
    product: item,
    reportedId: item?.product_id,
  })
  // Content and style fall back separately: children without `childContainerStyle` still sit in
  // the white pill. A given style replaces the pill rather than adding to it, so it has to bring
  // its own padding.
  return (
    <PressNativeTouchable
      testID="btnShare"
      disabled={!item}
      hitSlop={10}
      onPress={shareProduct}
      style={childContainerStyle ?? styles.pill}
    >
      {children ?? (
        <>
          <AppImage testID="iconShare" source={Images.share} contentFit="contain" style={styles.icon} />
          <AppText testID="txtShare" size={12} weight="medium">
            {translate('share')}
          </AppText>
        </>
      )}
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  pill: {
    ...SHADOWS.S_SHADOW,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(6),
    paddingVertical: 6,
    paddingHorizontal: horizontalScale(12),
    borderRadius: 20,
    backgroundColor: PALETTE.WHITE,
  },
  icon: { width: horizontalScale(13), height: horizontalScale(13) },
})
