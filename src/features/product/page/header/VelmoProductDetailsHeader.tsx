import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import type { Product, User } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { VelmoConditionButton } from '#/features/catalogue/shared/cards/Chips'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { isRTL } from '#/platform/direction'

import { VelmoProductVariant } from './VelmoProductVariant'
import { VelmoReportProduct } from './VelmoReportProduct'

type Props = {
  item: Product | undefined
  /** What the opened card called the product, shown until it has loaded. */
  knownName?: string
  user: User | undefined
  isLoading: boolean
}

/** The fixed header with the product's name, condition and attributes. */
export function VelmoProductDetailsHeader({ item, knownName, user, isLoading }: Props) {
  const paddingTop = Math.max(verticalScale(35), useSafeAreaInsets().top)
  return (
    <View testID="screenProductDetails" style={[styles.header, { paddingTop }]}>
      <View style={styles.row}>
        <PressNativeTouchable
          testID="backBtn"
          accessibilityLabel={translate('back')}
          hitSlop={11}
          onPress={() => goBack()}
        >
          <AppImage source={Images.newArrow} contentFit="contain" style={styles.arrow} />
        </PressNativeTouchable>
        {isLoading && !knownName ? (
          <View style={styles.name}>
            <Skeleton style={styles.nameToCome} />
          </View>
        ) : (
          <AppText
            testID="txtProductNameInHeader"
            accessibilityRole="header"
            size={16}
            weight="medium"
            numberOfLines={1}
            style={styles.name}
          >
            {item ? nameOf(item) : knownName}
          </AppText>
        )}
        {!isLoading && item?.grade && item.condition ? (
          <VelmoConditionButton
            conditionDetails={item.condition}
            style={styles.condition}
            titleStyle={styles.conditionText}
          />
        ) : (
          <View style={styles.noCondition} />
        )}
        <VelmoReportProduct userId={user?._id} disabled={item?.isReportedByUser ?? false} item={item} />
      </View>
      <VelmoProductVariant item={item} isLoading={isLoading} outerHorizontalPadding={2 * PADDING} />
    </View>
  )
}

/** Brand and model. Some products have the model's name only at the top level. */
function nameOf({ brands, models, modelName, arModelName }: Product) {
  const model = byLanguage(models.model_name || modelName, models.model_name_ar || arModelName)
  return joinTexts([byLanguage(brands.brand_name, brands.brand_name_ar), model])
}

const PADDING = horizontalScale(12)
const ARROW = horizontalScale(22)

const styles = StyleSheet.create({
  header: {
    ...SHADOWS.M_SHADOW,
    zIndex: 1,
    paddingHorizontal: PADDING,
    paddingBottom: verticalScale(8),
    backgroundColor: PALETTE.WHITE,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6), minHeight: verticalScale(32) },
  arrow: { width: ARROW, height: ARROW, transform: [{ scaleX: isRTL ? 1 : -1 }] },
  name: { flex: 1 },
  nameToCome: { width: '70%', height: verticalScale(16) },
  condition: { flexShrink: 0, height: verticalScale(28), paddingVertical: 0 },
  conditionText: { fontSize: normalizeFontSize(12), lineHeight: normalizeFontSize(27) },
  noCondition: { width: horizontalScale(70), height: verticalScale(30) },
})
