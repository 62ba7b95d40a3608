import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import type { Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { Dot, SellerChip } from './marks'
import { MerchantCard } from './MerchantCard'
import type { SellerRate } from './useMerchantSellerQuery'

type Props = {
  item: Pick<Product, 'seller_name' | 'seller_id'> & Partial<Pick<Product, 'rates'>>
  isMerchant: boolean
  sellerRate: SellerRate | undefined
  categoryName: string | undefined
}

/** Share of completed sales, in per cent, from which a seller counts as reliable. */
const RELIABLE = 90

/** Who sells the product. Private sellers of cars aren't named. */
export function VelmoReliableProfile({ item, isMerchant, sellerRate, categoryName }: Props) {
  if (isMerchant) return <MerchantCard id={item.seller_id} name={item.seller_name} rate={sellerRate?.rate} />
  if (categoryName === Cars.CategoryName) return null
  return (
    <View style={styles.strip}>
      <AppText testID="txtSellerName" weight="medium" numberOfLines={1} style={styles.name}>
        {item.seller_name}
      </AppText>
      {(item.rates?.completion_rate ?? 0) >= RELIABLE && (
        <>
          <Dot />
          <SellerChip
            icon={Images.award}
            iconTestID="iconReliable"
            title={translate('reliable')}
            testID="txtReliable"
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(16),
  },
  name: { flexShrink: 1, textDecorationLine: 'underline' },
})
