import { useEffect } from 'react'

import { useRemoteConfig } from '#/app/config/remoteConfig'
import { useCurrency } from '#/app/helpers/money'
import { Cars } from '#/constants/tables'
import { useFavoriteQuery } from '#/data/favourites'
import { useUser } from '#/data/user'
import { useShortWait } from '#/design/useDelayedFlag'
import { translate } from '#/i18n/translate'
import type { RootParams } from '#/navigation/params'
import { usePageAlert } from '#/navigation/usePageAlert'
import { sessionRecording } from '#/platform/sessionRecording'

import { useProductDetailsQuery } from './useProductDetailsQuery'
import { latestBid } from '../buying/latestBid'
import { useBiddingQuery } from '../buying/useBiddingQuery'
import { useInspectionReportQuery } from '../inspection/useInspectionReportQuery'
import { useSellerRate } from '../seller/useMerchantSellerQuery'

export type ProductPageState = ReturnType<typeof useProductPage>

/** The data of the product page. All requests run in parallel, except those that need a value of the product. */
export function useProductPage({ id, collection }: RootParams['ProductDetailsScreen']) {
  const user = useUser()
  const product = useProductDetailsQuery({ productId: id, collection, user })
  const { productDetails: item, isProductUnavailable, isProductUnknown } = product
  // Whoever comes back goes on with what is there when the next read is slow.
  const isReadAgain = useShortWait(product.isProductDetailsFetching)
  const isLoading = product.isProductDetailsLoading || isReadAgain
  // Links may contain the product's public number, which only the preview endpoint accepts.
  const productId = item?._id ?? id
  const categoryName = item?.category.category_name

  const bids = useBiddingQuery({
    productDetails: item,
    productId,
    variant_id: item?.varient_id,
    grade: item?.grade,
    user,
  })
  const highestBid = latestBid({
    bid: bids.highestBidData,
    bidReadAt: bids.highestBidReadAt,
    productBid: item?.billingSettings.highest_bid,
    productReadAt: product.productReadAt,
  })
  // A list that lacks the highest bid was read before that bid was placed.
  const list = bids.biddingListByProductIdData
  const highestListed = Math.max(0, ...(list?.items ?? []).map(({ amount }) => amount))
  const bidList = highestListed < (highestBid.amount ?? 0) ? undefined : list
  const inspection = useInspectionReportQuery(productId, !isLoading && categoryName === Cars.CategoryName)
  const sellerRate = useSellerRate(item?.seller_id)
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()

  useRecording(id)
  const isGone = isProductUnavailable && !isProductUnknown && !isLoading
  usePageAlert(isGone ? translate('thisProductExpiredSoldOrDeleted') : undefined)

  return {
    ...product,
    item,
    user,
    isLoading,
    currency: useCurrency(),
    categoryName,
    isSellerProduct: Boolean(user && item?.seller_id === user._id),
    isBiddingProduct: item?.isBiddingProduct ?? false,
    bids,
    highestBid,
    bidList,
    ...inspection,
    sellerRate,
    favourites: { favorites, addFavorites, removeFavorite },
  }
}

function useRecording(id: string) {
  const { smartlookConfig } = useRemoteConfig()
  useEffect(() => {
    if (smartlookConfig) sessionRecording.start()
  }, [id, smartlookConfig])
}
