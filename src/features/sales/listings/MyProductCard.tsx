/*
 * Draws one listing of the seller and works out from its status, bids and price range which
 * actions it offers. The flags computed at the top drive the layout, so a rule is mostly changed
 * there and not in the markup. Prices are edited through EditListingProductPrice, renewing and
 * deleting through sheets that are mounted on demand, and decisions on bids that came with the
 * listing through the parent's callback. After a renewal or a deletion the listings are refreshed;
 * the card keeps no copy of the listing in state.
 */
import { useState } from 'react'
import { ActivityIndicator, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { useCurrency } from '#/app/helpers/money'
import { IMAGE_OPTIMIZATION, ProductStatus } from '#/constants/tables'
import type { Listing } from '#/data/records'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { ModalDeleteProduct } from '#/features/product/shared/ModalDeleteProduct'
import { byLanguage } from '#/i18n/byLanguage'
import { formatAmount, translate, translateCode } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useLatestPress } from '#/navigation/useLatestPress'
import { showAlert } from '#/platform/alert'

import { BidDecision } from './BidDecision'
import type { BidDecisionRef } from './BidDecisionSheets'
import { EditListingProductPrice } from './editPrice'
import { HighestBid } from './HighestBid'
import { type CardAction, ListingActions } from './ListingActions'
import { ModalRenewProduct } from './ModalRenewProduct'
import { type Quantity, QuantityStepper } from './QuantityStepper'
import { StatusBadge, listingStatusText } from './StatusBadge'
import { useRefreshListings } from '../queries'

type ListingCardProps = {
  item: Listing
  style?: StyleProp<ViewStyle>
  /** Shows how the review went, and what there is to say about the price. */
  showProductStatus?: boolean
  /** For listings that have run out. Paused ones can always be put back on sale. */
  showProductRenew?: boolean
  /**
   * Mounts HighestBid, which asks for the highest bid itself, apart from the bids in item.bidding.
   */
  displayHighestBidBanner?: boolean
  /** For listings on sale, whose quantity can be changed. */
  quantity?: Quantity
  onShowBidInfo: BidDecisionRef['onShowBidInfo']
}

/**
 * The reasons that get a text of their own. A new one needs an entry here and a translation under
 * rejectListingReasons, or it shows as Other.
 */
const REASONS = ['Scam', 'Mismatch', 'Mis-graded', 'Invalid', 'Broken', 'Fake']

/**
 * The list check keeps unknown reasons out of the translation key: Broken gives
 * rejectListingReasons.Broken, while a reason that isn't listed, or none at all, gives
 * rejectListingReasons.Other.
 */
const reasonOf = ({ rejected_reasons = 'Other' }: Listing) =>
  translateCode(`rejectListingReasons.${REASONS.includes(rejected_reasons) ? rejected_reasons : 'Other'}`)

/** One of the seller's listings, with all that can be done to it. */
export function MyProductCard({ item, showProductStatus = false, ...props }: ListingCardProps) {
  const currency = useCurrency()
  const refresh = useRefreshListings()
  const press = useLatestPress()
  // One value for both sheets, so they can't be open together. Undefined means that neither is
  // mounted.
  const [sheet, setSheet] = useState<'renew' | 'delete'>()
  const [isOpeningEditor, setOpeningEditor] = useState(false)
  const close = () => setSheet(undefined)

  const { _id, model_id, product_images, sell_price, isBiddingProduct, productCurrentStatus } = item
  const isIdle = productCurrentStatus === ProductStatus.Idle
  const canRenew = isIdle || (props.showProductRenew ?? false)
  // Bids that come with the listing leave nothing to change about it while it is on sale.
  const hasOldBids = item.bidding.length > 0
  const isRejected = productCurrentStatus === ProductStatus.Reject
  // Needs showProductStatus too, so lists without it show no word on the price. A bidding product
  // can count as expensive, as isBiddingProduct isn't looked at here.
  const isExpensive = showProductStatus && !isRejected && item.priceRange === 'Expensive' && !hasOldBids
  // The quiet way to the same editor, with a pen by the price. It excludes isExpensive, so there
  // is at most one button for the price: with the status shown and no rejection, an expensive
  // listing without bids gets the large one, another fixed-price listing without bids the pen, and
  // one with bids neither.
  const canEditPrice = showProductStatus && !isRejected && !isExpensive && !isBiddingProduct && !hasOldBids
  const name = byLanguage(model_id.model_name, model_id.model_name_ar)
  // Undefined for a listing without photos. The card then falls back to the icon of the model,
  // while the product screen and the delete sheet get undefined.
  const photo = product_images[0]

  // Shared by the photo, the name and the price. The three are disabled together for a paused
  // listing without bids; one with bids can still be opened.
  const open = () => navigate('ProductDetailsScreen', { id: _id, productImages: photo })

  // press() is called before the wait, as its check has to belong to this press, and is handed to
  // the editor. The spinner stays until the editor's promise resolves.
  async function editPrice() {
    setOpeningEditor(true)
    await EditListingProductPrice(item, press())
    setOpeningEditor(false)
  }

  // With price ruled out, the type leaves just renew and delete, the two names that the sheet
  // state takes.
  const act = (action: CardAction) => (action === 'price' ? editPrice() : setSheet(action))

  // Handed to the renewal sheet as its success callback. Deleting passes refresh directly, without
  // an alert from here.
  function renewed() {
    refresh()
    showAlert(translate('renewedProductAlert'), translate('listingSuccessfullyRenewed'), [
      { text: translate('modalOk') },
    ])
  }

  // In the picture the veil follows the photo and the badge follows the veil, so each is drawn
  // over the one before. The row of actions goes away for listings with bids unless they can be
  // renewed; then it holds renew and delete, as isExpensive is false. A price of 0 is shown as an
  // amount, since just undefined gives the text for no price. The renewal sheet opens by being
  // mounted, so setting the state is enough.
  return (
    <View style={props.style}>
      <View testID="containerProductCard" style={styles.card}>
        {isIdle && <PauseBar />}
        {isExpensive && <ExpensiveNote />}
        <View style={styles.row}>
          <PressNativeTouchable
            accessibilityLabel={
              showProductStatus ? `${name} ${listingStatusText(productCurrentStatus)}` : name
            }
            disabled={isIdle && !hasOldBids}
            onPress={open}
            style={styles.picture}
          >
            <Photo
              testID="imgProduct"
              url={photo ?? model_id.model_icon}
              caller={IMAGE_OPTIMIZATION.CALLER.ADMIN}
              style={StyleSheet.absoluteFill}
            />
            {isIdle && (
              <View style={styles.veil}>
                <AppIcon testID="iconAlert" name={ICONS.alertTriangle} size={25} color={COLORS.white} />
              </View>
            )}
            {showProductStatus && <StatusBadge status={productCurrentStatus} />}
          </PressNativeTouchable>
          <View style={styles.column}>
            <PressNativeTouchable disabled={isIdle && !hasOldBids} onPress={open} style={styles.name}>
              <AppText testID={hasOldBids ? 'txtModelName' : 'txtProductName'} weight="medium">
                {name}
              </AppText>
            </PressNativeTouchable>
            {isBiddingProduct && !hasOldBids && (
              <AppText testID="txtStartingBidLabel" size={11} color={PALETTE.grey_500}>
                {translate('bidding.bidStart')}
              </AppText>
            )}
            <View style={styles.price}>
              <PressNativeTouchable disabled={isIdle && !hasOldBids} onPress={open}>
                <AppText
                  testID={isBiddingProduct ? 'txtStartingBidPrice' : 'txtSellPrice'}
                  size={16}
                  weight="bold"
                >
                  {sell_price === undefined ? translate('noPrice') : formatAmount(sell_price)}
                  {sell_price !== undefined && (
                    <AppText testID="txtCurrency" size={12}>{` ${currency}`}</AppText>
                  )}
                </AppText>
              </PressNativeTouchable>
              {canEditPrice && (
                <PressNativeTouchable
                  testID="btnEditPrice"
                  accessibilityLabel={translate('editPriceText')}
                  accessibilityState={{ busy: isOpeningEditor }}
                  onPress={editPrice}
                  style={styles.pen}
                >
                  {isOpeningEditor ? (
                    <ActivityIndicator size="small" color={PALETTE.BRAND_COLOR} />
                  ) : (
                    <Image testID="iconEditPrice" source={Images.editPricePen} style={styles.penIcon} />
                  )}
                </PressNativeTouchable>
              )}
            </View>
            {props.quantity && !hasOldBids && item.listingQuantity > 0 && (
              <QuantityStepper listing={item} {...props.quantity} />
            )}
            {isExpensive && (
              <View style={styles.note}>
                <Image
                  testID="editToSellFasterIcon"
                  source={Images.editPriceFaster}
                  style={styles.noteIcon}
                />
                <AppText
                  testID="editToSellFasterText"
                  size={11}
                  color={COLORS.primaryBlue}
                  style={styles.words}
                >
                  {translate('editYourPrice')}
                </AppText>
              </View>
            )}
          </View>
        </View>
        {(!hasOldBids || canRenew) && (
          <ListingActions
            isExpensive={isExpensive}
            isOpeningEditor={isOpeningEditor}
            isIdle={isIdle}
            isDraft={item.sell_status === 'Draft'}
            canRenew={canRenew}
            onPress={act}
          />
        )}
        <BidDecision listing={item} onShowBidInfo={props.onShowBidInfo} />
      </View>
      {showProductStatus && isRejected && (
        <View style={styles.note}>
          <Image source={Images.rejectListing} style={styles.noteIcon} />
          <AppText testID="rejectListingReason" size={11} color={RED_INK} style={styles.words}>
            {reasonOf(item)}
          </AppText>
        </View>
      )}
      {props.displayHighestBidBanner && <HighestBid productId={_id} device={name} />}
      {sheet === 'renew' && (
        <ModalRenewProduct
          productId={_id}
          expiryDate={item.expiryDate}
          changeStatusOpenRenewModal={close}
          updateProductDetailsAfterRenew={renewed}
        />
      )}
      {sheet === 'delete' && (
        <ModalDeleteProduct
          productId={_id}
          productImage={photo}
          productName={name}
          changeStatusOpenDeleteModal={close}
          updateProductsAfterDelete={refresh}
        />
      )}
    </View>
  )
}

const PauseBar = () => (
  <View style={styles.pause}>
    <AppIcon testID="iconPause" name={ICONS.pause} size={20} color={COLORS.black} />
    <AppText testID="txtReactivateYourListing" size={11} style={styles.words}>
      {translate('reactivateYourListingNow')}
    </AppText>
  </View>
)

/**
 * One sentence in three translated pieces, so that the middle one can be bold. The spaces between
 * them are added here, and the translations have to read well in this order.
 */
const ExpensiveNote = () => (
  <View style={styles.note}>
    <Image testID="priceHigherIcon" source={Images.redExclamation} style={styles.noteIcon} />
    <AppText testID="txtThisPriceFromMarket" size={11} color={RED_INK} style={styles.words}>
      {`${translate('thisPrice')} `}
      <AppText testID="txtHigherThan" weight="bold">
        {translate('highertahan')}
      </AppText>
      {` ${translate('fromMarketPrice')}`}
    </AppText>
  </View>
)

/**
 * The picture has the same size and corners as the placeholder in ProductLoading, so that it keeps
 * its measure when the listings arrive; change them together. The pen is 18 wide in a box of 44,
 * which makes it easier to hit. The words take the rest of their line, so that long texts wrap
 * beside the icon.
 */
const styles = StyleSheet.create({
  card: {
    ...SHADOWS.S_SHADOW,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  row: { flexDirection: 'row', gap: horizontalScale(12), padding: horizontalScale(10) },
  picture: {
    width: horizontalScale(107),
    height: verticalScale(105),
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  column: { flex: 1 },
  name: { minHeight: 32, justifyContent: 'center' },
  price: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
  pen: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  penIcon: { width: 18, height: 18, resizeMode: 'contain' },
  note: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: horizontalScale(8) },
  noteIcon: { width: 16, height: 16, resizeMode: 'contain' },
  words: { flex: 1 },
  pause: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    padding: horizontalScale(10),
    backgroundColor: COLORS.border,
  },
})
