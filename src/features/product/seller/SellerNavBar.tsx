import { useState } from 'react'
import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import type { Product } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { VelmoShareProduct } from './VelmoShareProduct'
import { ModalDeleteProduct } from '../shared/ModalDeleteProduct'

type Props = { item: Product; style?: StyleProp<ViewStyle> }

/** What sellers can do with their own listing, at the foot of its page. */
export function SellerNavBar({ item, style }: Props) {
  const { bottom } = useSafeAreaInsets()
  const [isDeleting, setDeleting] = useState(false)
  return (
    <>
      <Animated.View style={[styles.bar, { paddingBottom: Math.max(bottom, GAP) }, motion.enter, style]}>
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
      </Animated.View>
      {isDeleting && (
        <ModalDeleteProduct
          productId={item._id}
          productImage={item.product_images[0]}
          productName={byLanguage(item.models.model_name, item.models.model_name_ar)}
          changeStatusOpenDeleteModal={() => setDeleting(false)}
          updateProductsAfterDelete={() => navigate('MySalesScreen', { screen: 'MyProductsScreen' })}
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

const GAP = verticalScale(16)

const motion = css.create({
  enter: {
    animationName: { from: { opacity: 0, transform: [{ translateY: 25 }] } },
    animationDuration: '500ms',
    animationDelay: '500ms',
    animationFillMode: 'backwards',
  },
})

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: verticalScale(10),
    paddingHorizontal: horizontalScale(32),
    backgroundColor: PALETTE.WHITE,
    shadowColor: PALETTE.SHADOW_COLOR,
    shadowOffset: { width: 0, height: -4 },
    shadowOpacity: 0.08,
    shadowRadius: 12,
    elevation: 12,
  },
  button: { width: horizontalScale(120), minHeight: 44, justifyContent: 'center' },
  action: { alignItems: 'center', gap: verticalScale(4) },
  icon: { width: horizontalScale(18), height: horizontalScale(18) },
})
