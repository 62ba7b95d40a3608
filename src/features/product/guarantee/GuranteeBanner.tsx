import { Cars } from '#/constants/tables'
import { translate } from '#/i18n/translate'

import { GuranteeSection } from './GuranteeSection'
import { GuaranteeCard } from '../shared/guarantee/GuaranteeCard'

type Props = {
  guranteeText: string
  /** The English name of the product's category. */
  categoryName?: string
  showMore?: boolean
}

/** The money-back guarantee, which cars don't have. */
export function GuranteeBanner({ guranteeText, categoryName, showMore }: Props) {
  if (categoryName === Cars.CategoryName) return null
  return (
    <GuaranteeCard title={translate('guranteeTitle')} text={guranteeText} showMore={showMore}>
      <GuranteeSection />
    </GuaranteeCard>
  )
}
