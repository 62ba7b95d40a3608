/*
 * Floats a chat button over the product page when the product's category is in a setting. It reads
 * the setting and the safe area, works out how far above the buying bar to sit, and on a press
 * hands the product and the user to askSupport.
 */
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useSetting } from '#/app/config/settings'
import type { Product, User } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { askSupport } from './askSupport'
import type { BidList } from './useBiddingQuery'
import { FOOT_GAP } from '../page/FootBar'

type Props = {
  isBiddingProduct: boolean
  /**
   * Only its total is used, to tell the higher bid bar from the lower one. While it is undefined,
   * the lower one is assumed.
   */
  biddingList: BidList | undefined
  productDetails: Product | undefined
  user: User | undefined
}

/** Offers help by WhatsApp above the buying bar, for the categories that the server names. */
export function NudgeWidget({ isBiddingProduct, biddingList, productDetails, user }: Props) {
  const categories = useSetting('display_spp_widget')
  const { bottom: inset } = useSafeAreaInsets()
  // Stands after both hooks, so that they run in the same order on every render. An empty setting
  // hides the button for all products.
  if (!productDetails || !categories.includes(productDetails.category._id)) return null

  // The bar below it is of another height for each, and higher where the phone has a bar of its own.
  const bidBarHeight = biddingList?.total ? 100 : 80
  // A bidding product with bids gives 100 scaled units, one without bids 80, any other product 90.
  // Only the part of the inset beyond FOOT_GAP is added, and Math.max keeps a smaller inset from
  // pulling the button down into the bar.
  const bottom = verticalScale(isBiddingProduct ? bidBarHeight : 90) + Math.max(0, inset - FOOT_GAP)
  return (
    <PressNativeTouchable
      hitSlop={4}
      onPress={() => askSupport(productDetails, productDetails._id, user)}
      style={[styles.button, { bottom }]}
    >
      <AppImage source={Images.whatsAppIcon} contentFit="contain" style={styles.icon} />
      <AppText size={14} weight="medium" color={PALETTE.WHITE}>
        {translate('whatsAppUs')}
      </AppText>
    </PressNativeTouchable>
  )
}

const ICON = horizontalScale(16)

/**
 * The width differs by language to fit the label. It is chosen once, when the module loads.
 */
const styles = StyleSheet.create({
  button: {
    ...SHADOWS.S_SHADOW,
    position: 'absolute',
    start: horizontalScale(16),
    width: horizontalScale(byLanguage(241, 278)),
    height: horizontalScale(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(8),
    borderRadius: 4,
    backgroundColor: PALETTE.SUCCESS,
  },
  icon: { width: ICON, height: ICON },
})
