import { useState } from 'react'

import { toggled } from '#/app/helpers/toggled'
import type { Id } from '#/data/records'
import { CardBoundary } from '#/design/CardBoundary'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { ShopBy } from '../category/ShopBy'
import { ShopPage } from '../category/ShopPage'
import { NameChip } from '../explore/NameChip'
import { useListFilters } from '../filters/useListFilters'
import { useModels } from '../filters/useModels'

/** A brand's products within a category, with chips to filter by model. */
export function BrandScreen({ route }: ScreenProps<'BrandScreen'>) {
  const { brandId, categoryId, categoryName } = route.params
  const [chosen, setChosen] = useState<Id[]>([])
  const { models, isLoading } = useModels(categoryId, [brandId])
  const list = useListFilters({
    within: { deviceTypes: [categoryId], brands: [brandId], models: chosen },
    attributesOf: { modelIds: chosen, brandId },
    categoryId,
  })

  return (
    <ShopPage
      testID="screenBrands"
      list={list}
      categoryName={categoryName}
      header={
        (isLoading || models.length > 0) && (
          <ShopBy
            title={translate('shopByModel')}
            titleID="txtShopByModel"
            testID="scrollViewModels"
            isLoading={isLoading}
          >
            {models.map((model) => (
              <CardBoundary key={model.id} record={model}>
                <NameChip
                  testID="cardModel"
                  nameID="txtModelName"
                  name={byLanguage(model.enName, model.arName)}
                  isSelected={chosen.includes(model.id)}
                  disabled={list.isLoading}
                  onPress={() => setChosen(toggled(chosen, model.id))}
                />
              </CardBoundary>
            ))}
          </ShopBy>
        )
      }
    />
  )
}
