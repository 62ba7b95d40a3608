import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

/** What is being bought. */
export const OrderedProduct = ({ product }: { product: Product }) => {
  const { models, model_id, category, product_images, code } = product
  return (
    <SectionCard testID="cardProduct" style={styles.card}>
      <Photo
        url={product_images[0]}
        caller={IMAGE_OPTIMIZATION.CALLER.SPP}
        category={category.category_name}
        contentFit="cover"
        style={styles.photo}
      />
      <View style={styles.texts}>
        <AppText testID="txtModelName" numberOfLines={1} size={16} weight="semi_bold">
          {byLanguage(models.model_name, models.model_name_ar || model_id.model_name_ar)}
        </AppText>
        {!!code && (
          <AppText testID="txtProductCode" size={13} color={PALETTE.grey_500}>
            {`${translate('productCode')}: #${code}`}
          </AppText>
        )}
      </View>
    </SectionCard>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(14) },
  photo: { width: horizontalScale(72), height: horizontalScale(72), borderRadius: 8 },
  texts: { flex: 1, gap: verticalScale(4) },
})
