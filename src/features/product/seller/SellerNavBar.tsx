import { useState } from 'react'
import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import type { Product } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'

import { VelmoShareProduct } from './VelmoShareProduct'
import { FootBar } from '../page/FootBar'
import { ModalDeleteProduct } from '../shared/ModalDeleteProduct'

type Props = { item: Product; style?: StyleProp<ViewStyle> }

/** What sellers can do with their own listing, at the foot of its page. */
export function SellerNavBar({ item, style }: Props) {
  const isInFront = useIsInFront()
  const [isDeleting, setDeleting] = useState(false)

  function openListings() {
    // Who has left the product meanwhile isn't called away from another screen.
    if (isInFront()) navigate('MySalesScreen', { screen: 'MyProductsScreen' })
  }

  return (
    <>
      <FootBar style={[styles.bar, style]}>
        <PressNativeTouchable onPress={() => setDeleting(true)} style={styles.button}>
          <Action
            icon={Images.navigationDel}
            iconTestID="iconDelete"
            title={translate('sppDelete')}
            testID="btnDelete"
          />
        </PressNativeTouchable>
        <VelmoShareProduct item={item} childContainerStyle={styles.button}>
          <Action
            icon={Images.navigationShare}
            iconTestID="iconShare"
            title={translate('sppShare')}
            testID="btnShare"
          />
        </VelmoShareProduct>
      </FootBar>
      {isDeleting && (
        <ModalDeleteProduct
          productId={item._id}
          productImage={item.product_images[0]}
          productName={byLanguage(item.models.model_name, item.models.model_name_ar)}
          changeStatusOpenDeleteModal={() => setDeleting(false)}
          updateProductsAfterDelete={openListings}
        />
      )}
    </>
  )
}

type ActionProps = { icon: ImageRequireSource; iconTestID: string; title: string; testID: string }

const Action = ({ icon, iconTestID, title, testID }: ActionProps) => (
  <View style={styles.action}>
    <AppImage testID={iconTestID} source={icon} contentFit="contain" style={styles.icon} />
    <AppText testID={testID} size={12} weight="semi_bold" color={PALETTE.grey_500} align="center">
      {title}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: horizontalScale(32),
  },
  button: { width: horizontalScale(120), minHeight: 44, justifyContent: 'center' },
  action: { alignItems: 'center', gap: verticalScale(4) },
  icon: { width: horizontalScale(18), height: horizontalScale(18) },
})
