import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { productGradesMapper } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import type { Answers } from './answers'
import { conditionRows } from './conditionRows'
import type { PlacedCondition } from '../shared/condition'
import type { ConditionAnswerRow } from '../shared/mapApiResponse'
import { SectionCard, SectionTitle } from '../shared/SectionCard'

type Props = {
  data: Answers
  /** Set when the answers couldn't be read. */
  readAgain?: () => unknown
  grade?: string
  /** Whether a merchant listed the product. */
  isMerchant: boolean
  categoryName?: string
  itemCondition?: PlacedCondition
}

/** What the seller answered about the product's condition, as a line from question to question. */
export function Questions({ data, readAgain, grade = '', isMerchant, categoryName, itemCondition }: Props) {
  useEffect(() => crash.log(MixpanelParams.Functional_Conditional_SPP), [])

  const told = conditionRows({
    data,
    isMerchant,
    categoryName,
    hasCondition: itemCondition?.source === 'SPP',
  })
  if (!told) return null

  const { rows, isPromised } = told
  if (!data && !isPromised) {
    return (
      <SectionCard title={translate('productDetailIssues')} titleTestID="txtProductConditionDetail">
        {readAgain ? <UnreadSection onTryAgain={readAgain} /> : <Skeleton style={styles.toCome} />}
      </SectionCard>
    )
  }

  const checked = isPromised ? 'staticExcellentCondition' : CHECKED[productGradesMapper[grade] ?? '']
  return (
    <SectionCard>
      <View style={styles.head}>
        <SectionTitle testID="txtProductConditionDetail" title={translate('productDetailIssues')} />
        {rows.length > 0 && (
          <Image testID="iconCheckMark" source={Images.checkCircleGreen} style={styles.check} />
        )}
      </View>
      {rows.length > 0 && checked && (
        <AppText
          testID="txtProductConditionContent"
          weight={isPromised ? 'bold' : 'regular'}
          color={isPromised ? PALETTE.SUCCESS : PALETTE.grey_500}
        >
          {translate(checked).trim()}
        </AppText>
      )}
      {rows.length > 0 && (
        <View>
          {rows.map((row, index) => (
            <CardBoundary key={index} record={row}>
              <TimelineItem {...row} isFirst={index === 0} isLast={index === rows.length - 1} />
            </CardBoundary>
          ))}
        </View>
      )}
    </SectionCard>
  )
}

/** Says that the answers were checked, for the conditions that have such a text. */
const CHECKED: Partial<Record<string, PlainKey>> = {
  likeNew: 'excellentConditionWithIssue.thirdText',
  lightlyUsed: 'goodConditionWithIssue.thirdText',
  fair: 'usedConditionWithIssue.thirdText',
}

type ItemProps = ConditionAnswerRow & { isFirst: boolean; isLast: boolean }

function TimelineItem({ question, answer, isFirst, isLast }: ItemProps) {
  if (!question) return null
  return (
    <View style={styles.item}>
      <View style={styles.rail}>
        <View style={[styles.line, isFirst && styles.fromDot, isLast && styles.toDot]} />
        <View style={styles.dot} />
      </View>
      <View style={[styles.words, !isLast && styles.apart]}>
        <AppText
          testID="txtQuestion"
          weight="medium"
          color={answer ? PALETTE.TEXT_QUESTION : PALETTE.grey_500}
        >
          {question}
        </AppText>
        {!!answer && (
          <AppText testID="txtAnswer" size={13} color={PALETTE.grey_500} style={styles.answer}>
            {answer}
          </AppText>
        )}
      </View>
    </View>
  )
}

const DOT = 8
/** The middle of a question's first line. */
const MIDDLE = normalizeFontSize(14) * 0.7

const styles = StyleSheet.create({
  toCome: { height: verticalScale(120) },
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  check: { width: 18, height: 18 },
  item: { flexDirection: 'row', gap: horizontalScale(10) },
  rail: { width: DOT, alignItems: 'center' },
  line: { position: 'absolute', top: 0, bottom: 0, width: 2, backgroundColor: PALETTE.GREY_200 },
  fromDot: { top: MIDDLE },
  toDot: { bottom: undefined, height: MIDDLE },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: MIDDLE - DOT / 2,
    borderRadius: DOT / 2,
    backgroundColor: PALETTE.grey_500,
  },
  words: { flex: 1, gap: verticalScale(2) },
  apart: { paddingBottom: verticalScale(14) },
  answer: { lineHeight: normalizeFontSize(20) },
})
