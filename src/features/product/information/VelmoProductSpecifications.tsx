/*
 * Lists a product's properties as labelled cells in a wrapping grid, with one layout for cars and
 * another for the other categories. Both draw the attributes through the same helpers, at three
 * cells to a row for cars and two otherwise. The seller's answers add the battery cell on one side
 * and the car's papers on the other. Only the papers show a placeholder or a retry line while
 * answers are missing; the battery cell simply stays away.
 */
import { Image, StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import type { Attribute, Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { UnreadLine } from '#/design/UnreadSection'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import type { Answers } from './answers'
import { getBatteryHealth, getCarPapers } from './specifications'
import { SectionCard, SectionTitle } from '../shared/SectionCard'

type Props = {
  item: Pick<Product, 'attributes' | 'models' | 'description'>
  questions: Answers
  /** Set when the answers couldn't be read. */
  readAnswersAgain?: () => unknown
  /** The English name of the product's category. */
  categoryName?: string
}

/** What the product is, property by property. */
export const VelmoProductSpecifications = (props: Props) =>
  props.categoryName === Cars.CategoryName ? (
    <CarSpecifications {...props} />
  ) : (
    <DeviceSpecifications {...props} />
  )

function DeviceSpecifications({ item: { attributes, models }, questions, categoryName }: Props) {
  // Yields '' for a category without a battery, for missing answers and for an empty value, and
  // the cell is then left out. For Mobiles, an answer of '95' arrives here as '95 %'.
  const battery = getBatteryHealth(questions, categoryName)
  return (
    <SectionCard title={translate('productSpecifications')}>
      <View style={styles.grid}>
        <Attributes attributes={attributes} style={styles.half} />
        {!!battery && (
          <Cell
            testID="txtBatteryLife"
            label={translate('batteryLife')}
            value={battery}
            style={styles.half}
          />
        )}
        {models.model_name !== '' && (
          <Cell
            testID="txtModel"
            label={translate('model')}
            value={byLanguage(models.model_name, models.model_name_ar)}
            style={styles.half}
          />
        )}
      </View>
    </SectionCard>
  )
}

/**
 * The description stands here because VelmoDescriptionTab leaves out its own text card for cars;
 * an empty one is replaced by a notice. Without attributes the second title goes too, so it never
 * heads an empty grid.
 */
const CarSpecifications = ({ item: { attributes, description }, questions, readAnswersAgain }: Props) => (
  <SectionCard title={translate('carDescription')}>
    <AppText style={styles.description}>{description || translate('notAvailable')}</AppText>
    <CarPapers questions={questions} readAnswersAgain={readAnswersAgain} />
    {attributes.length > 0 && (
      <>
        <SectionTitle title={translate('carSpecifications')} />
        <View style={styles.grid}>
          <Attributes attributes={attributes} style={styles.third} />
        </View>
      </>
    )}
  </SectionCard>
)

function CarPapers({ questions, readAnswersAgain }: Pick<Props, 'questions' | 'readAnswersAgain'>) {
  // No reply means one of two things: with a retry function the read has failed, and the line
  // offers another try; without one it is still under way, and a skeleton holds the place.
  if (!questions) {
    return readAnswersAgain ? (
      <View style={styles.papers}>
        <AppText {...STRONG} align="center">
          {`${translate('dealerWarranty')} · ${translate('serviceRecord')}`}
        </AppText>
        <UnreadLine onTryAgain={readAnswersAgain} />
      </View>
    ) : (
      <Skeleton style={styles.papersToCome} />
    )
  }
  const { hasDealerWarranty, hasServiceRecord } = getCarPapers(questions)
  // False is an answer and undefined is silence, hence the comparisons with undefined instead of a
  // plain truth test. A 'YES' on the warranty and a 'No' on the service record show two cells,
  // while silence on both removes the whole box.
  if (hasDealerWarranty === undefined && hasServiceRecord === undefined) return null
  return (
    <View style={styles.papers}>
      <View style={styles.safely}>
        <Image source={Images.checkCircleGreen} style={styles.check} />
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('buySafely')}
        </AppText>
      </View>
      <View style={styles.grid}>
        {hasDealerWarranty !== undefined && (
          <Cell
            isLabelStrong
            testID="txtDealerWarranty"
            label={translate('dealerWarranty')}
            value={translate(hasDealerWarranty ? 'valid' : 'notValid')}
            style={styles.half}
          />
        )}
        {hasServiceRecord !== undefined && (
          <Cell
            isLabelStrong
            testID="txtServiceRecord"
            label={translate('serviceRecord')}
            value={translate(hasServiceRecord ? 'carAvailable' : 'carNotAvailable')}
            style={styles.half}
          />
        )}
      </View>
    </View>
  )
}

/**
 * Only a percentage is accepted as width, because the cells share out the row of the grid around
 * them.
 */
type CellStyle = { style: { width: `${number}%` } }

/**
 * Returns a plain array without a View around it, so the attributes flow in the caller's grid
 * together with the battery and model cells. Each one has its own CardBoundary.
 */
const Attributes = ({ attributes, style }: { attributes: Attribute[] } & CellStyle) =>
  attributes.map((attribute, index) => {
    const { title, value } = attribute
    return (
      <CardBoundary key={index} record={attribute}>
        <Cell
          testID={`txtAttribute${title.enName}`}
          label={byLanguage(title.enName, title.arName)}
          value={byLanguage(value.enName, value.arName)}
          style={style}
        />
      </CardBoundary>
    )
  })

type CellProps = CellStyle & { label: string; value: string; testID: string; isLabelStrong?: boolean }

/**
 * One testID yields three: 'txtModel' marks the cell, 'txtModelLabel' its label and
 * 'txtModelValue' its value. isLabelStrong swaps the two text styles, so the label stands out
 * instead of the value.
 */
const Cell = ({ label, value, testID, isLabelStrong = false, style }: CellProps) => (
  <View testID={testID} style={[styles.cell, style]}>
    <AppText testID={`${testID}Label`} {...(isLabelStrong ? STRONG : FAINT)}>
      {label}
    </AppText>
    <AppText testID={`${testID}Value`} {...(isLabelStrong ? FAINT : STRONG)}>
      {value}
    </AppText>
  </View>
)

/**
 * Without "as const" the weight would widen to string when spread into AppText.
 */
const STRONG = { size: 14, weight: 'medium' } as const
const FAINT = { size: 12, color: PALETTE.grey_500 }

/**
 * The space between columns is padding inside the cell, not a columnGap: two halves plus a gap
 * would exceed 100% and push the second cell onto the next row.
 */
const styles = StyleSheet.create({
  description: { lineHeight: normalizeFontSize(22) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: verticalScale(16) },
  cell: { gap: verticalScale(2), paddingEnd: horizontalScale(8) },
  half: { width: '50%' },
  third: { width: '33.33%' },
  papers: {
    gap: verticalScale(10),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  papersToCome: { height: verticalScale(92), borderRadius: 8 },
  safely: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  check: { width: 16, height: 16 },
})
