/*
 * Shows a brand as a chip with its name in the current language and reports a press by the brand's
 * id, leaving the selection to the parent.
 */
import type { Brand, Id } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

import { NameChip } from './NameChip'

type Props = { item: Brand; isSelected: boolean; onPress: (brandId: Id) => void }

export const BrandCard = ({ item, isSelected, onPress }: Props) => (
  <NameChip
    testID="cardBrand"
    nameID="txtBrandName"
    name={byLanguage(item.brand_name, item.brand_name_ar)}
    isSelected={isSelected}
    onPress={() => onPress(item._id)}
  />
)
