/*
 * Lays out the description side of a product page from top to bottom: text with warranty,
 * guarantee, specifications, inspection and the expert entry. The category name steers most of the
 * choices, and cars skip the text card because their specifications show the description
 * themselves. The seller's answers go down unread to the warranty banner and the specifications,
 * which each cope with their absence. The inspection has its own report, loading flag and retry
 * function, independent of the answers.
 */
import { StyleSheet } from 'react-native'

import { CarPlates, Cars, RealEstate, Tags } from '#/constants/tables'
import type { CountedInspections, Product, User } from '#/data/records'
import { Animation } from '#/design/Animation'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { normalizeFontSize, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import { translate } from '#/i18n/translate'

import type { Answers } from './answers'
import { VelmoProductSpecifications } from './VelmoProductSpecifications'
import { VelmoWarrantyBanner } from './VelmoWarrantyBanner'
import { VelmoAskExpert } from '../buying/VelmoAskExpert'
import { VelmoWhatsapp } from '../buying/VelmoWhatsapp'
import { GuranteeBanner } from '../guarantee/GuranteeBanner'
import { VelmoGuranteeBanner } from '../guarantee/VelmoGuranteeBanner'
import { ProductInspection } from '../inspection/ProductInspection'
import { Velmo10DaysWarranty } from '../shared/guarantee/Velmo10DaysWarranty'
import { SectionCard } from '../shared/SectionCard'

export type DescriptionProps = {
  item: Product
  /** The English name of the product's category. */
  categoryName?: string
  /**
   * Undefined while the reply is awaited and also after a failure; readAnswersAgain tells the two
   * apart.
   */
  questions: Answers
  /** Set when the answers couldn't be read. */
  readAnswersAgain?: () => unknown
  /**
   * True hides the WhatsApp entry, which is otherwise shown for car plates.
   */
  isSellerProduct: boolean
  inspectionReport?: CountedInspections
  /**
   * While true, a loader stands where VelmoAskExpert goes, so that entry appears only after the
   * loading has ended.
   */
  inspectionReportLoading?: boolean
  /** Set when the report on a car couldn't be read. */
  readInspectionAgain?: () => unknown
  user?: User
}

/** What the seller, the marketplace and, of a car, its inspection say about the product. */
export function VelmoDescriptionTab({ item, categoryName, questions, user, ...props }: DescriptionProps) {
  const { isSellerProduct, readAnswersAgain } = props
  const { inspectionReport, inspectionReportLoading, readInspectionAgain } = props
  return (
    <>
      {categoryName !== Cars.CategoryName && (
        <Description description={item.description} questions={questions} />
      )}
      <Guarantee tags={item.tags} categoryName={categoryName} />
      {categoryName === CarPlates.CategoryName && !isSellerProduct && <VelmoWhatsapp />}
      <VelmoProductSpecifications
        item={item}
        questions={questions}
        readAnswersAgain={readAnswersAgain}
        categoryName={categoryName}
      />
      {inspectionReport && <ProductInspection inspectionReport={inspectionReport} />}
      {readInspectionAgain && (
        <SectionCard title={translate('sppInspectionReport.headerTitle')}>
          <UnreadSection onTryAgain={readInspectionAgain} />
        </SectionCard>
      )}
      {inspectionReportLoading ? (
        <Animation source={Images.dotLoader} autoPlay loop style={styles.loader} />
      ) : (
        <VelmoAskExpert categoryName={categoryName} item={item} user={user} />
      )}
    </>
  )
}

type TextProps = { description?: string; questions: Answers }

function Description({ description, questions }: TextProps) {
  // The banner gets the description only to choose its look: inset within the card, or a card of
  // its own.
  const warranty = <VelmoWarrantyBanner questions={questions} description={description} />
  // An empty description drops the heading as well, and the banner may still render nothing.
  if (!description) return warranty
  return (
    <SectionCard title={translate('descriptionTab')} titleTestID="txtProductDescriptionHeading">
      <AppText testID="txtProductDescriptionContent" style={styles.text}>
        {description}
      </AppText>
      {warranty}
    </SectionCard>
  )
}

/** The one guarantee that holds for the product. */
function Guarantee({ tags, categoryName }: { tags?: string; categoryName?: string }) {
  // The tag is tested before the category, so a Real Estate product tagged VelmoChoice gets this
  // banner and not the one for property.
  if (tags === Tags.VelmoChoice) return <Velmo10DaysWarranty />
  if (categoryName === RealEstate.CategoryName) {
    return (
      <VelmoGuranteeBanner
        isRealState
        title={translate('yourPropertySafeWithVelmo')}
        guranteeText={translate('dorvaneLicensedTitle')}
        modalTitle={translate('dorvaneGuarantee')}
      />
    )
  }
  return <GuranteeBanner guranteeText={translate('guranteeText')} categoryName={categoryName} />
}

const styles = StyleSheet.create({
  text: { lineHeight: normalizeFontSize(22) },
  loader: { height: verticalScale(50) },
})
