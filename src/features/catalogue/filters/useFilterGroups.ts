import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import { list } from '#/data/complete'
import { useConditionsQuery } from '#/data/conditions'
import { completeVariantAttribute } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import { logged } from '#/data/logged'
import type { Id, VariantAttribute } from '#/data/records'
import { V2 } from '#/data/url'

import { attributeGroup, conditionGroup, priceGroup } from './groups'
import { usePriceLabel } from './usePriceLabel'

/** Selects the attributes of some models, of a category or of a brand. */
export type AttributesOf = { modelIds?: readonly Id[]; categoryId?: Id; brandId?: Id }

/** The attributes of the variants, refetched on every focus. */
function useAttributesQuery({ modelIds = [], categoryId = '', brandId = '' }: AttributesOf) {
  const encoded = modelIds.map(encodeURIComponent).join(',')
  const { data, isLoading } = useQuery({
    queryKey: ['BaseAttributes', modelIds, categoryId, brandId],
    queryFn: () =>
      logged(
        `${V2}variant/attribute/options?modelId=${encoded}` +
          `&categoryId=${encodeURIComponent(categoryId)}&brandId=${encodeURIComponent(brandId)}`,
        (url) =>
          resultOf(getAPI<ApiEnvelopeV2<VariantAttribute[]>>(url), ({ responseData }) =>
            // The search engine knows an attribute by its English name.
            list(completeVariantAttribute)(responseData).filter(({ nameEn }) => nameEn),
          ),
      ),
    enabled: useIsFocused(),
  })
  return { attributes: data, isAttributesLoading: isLoading }
}

/** The filters of a list: price, the category's conditions and the device attributes. */
export function useFilterGroups(attributesOf: AttributesOf, categoryId: Id | undefined) {
  const { attributes, isAttributesLoading } = useAttributesQuery(attributesOf)
  const { conditions } = useConditionsQuery(categoryId)
  const price = priceGroup(useSetting('price_range'), usePriceLabel())

  // Keeps the chips while others load, so that applied filters stay visible and removable.
  const [shown, setShown] = useState(attributes)
  if (attributes?.length && attributes !== shown) setShown(attributes)

  const groups = shown?.length
    ? [price, ...(conditions?.length ? [conditionGroup(conditions)] : []), ...shown.map(attributeGroup)]
    : [price]
  return { groups, isAttributesLoading }
}
