import { useQuery } from '@tanstack/react-query'

import { MixpanelParams } from '#/constants/events'
import type { Id, Product } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { buildProductLink, productAddress } from '#/platform/dynamicLinks'
import { trackEvent } from '#/platform/engagement'
import { share } from '#/platform/sharing'

type Shared = {
  /** Absent while the product isn't known: then there is nothing to share. */
  productId: Id | undefined
  title: string | undefined
  product: Pick<Product, 'category' | 'brands' | 'models'> | undefined
  /** The id that events name, where it is another one. */
  reportedId?: Id
}

/** Hands a link to the product to the system's share sheet, and counts what was shared. */
export function useShareProduct({ productId, title, product, reportedId = productId }: Shared) {
  const { data: link } = useQuery({
    queryKey: ['Share Link', productId],
    queryFn: () => buildProductLink(productId!),
    enabled: Boolean(productId),
    staleTime: Infinity,
  })

  return async function shareProduct() {
    if (!productId) return
    try {
      const isShared = await share({ title, text: link ?? productAddress(productId) })
      if (isShared) countShare(reportedId, product)
    } catch (error) {
      crash.recordError(error)
    }
  }
}

function countShare(id: Id | undefined, product: Shared['product']) {
  const properties = {
    'Product Id': id,
    'Category Name': byLanguage(product?.category.category_name, product?.category.category_name_ar),
    Brand: byLanguage(product?.brands.brand_name, product?.brands.brand_name_ar),
    models: byLanguage(product?.models.model_name, product?.models.model_name_ar),
  }
  trackEvent(MixpanelParams.Share_a_product, properties)
  mixpanel.track(MixpanelParams.Share_a_product, properties)
}
