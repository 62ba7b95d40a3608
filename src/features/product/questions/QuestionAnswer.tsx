import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Product, ProductQuestion } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'

import { AskAnswerQuestionInput } from './AskAnswerQuestionInput'

type Props = {
  item: ProductQuestion
  product: Pick<Product, '_id'>
  userIsSeller: boolean
  /** Reads the list around this question again. */
  reCallAnswersAndQuestion: () => unknown
}

/** A buyer's question with the seller's answer, or for the seller a way to give one. */
export const QuestionAnswer = (props: Props) =>
  props.item.answer ? <QuestionWithAnswer item={props.item} /> : <QuestionWithoutAnswer {...props} />

function QuestionWithoutAnswer({ item, product, userIsSeller, reCallAnswersAndQuestion }: Props) {
  const [isAnswering, setAnswering] = useState(false)
  return (
    <View style={styles.item}>
      <View style={styles.open}>
        <Question item={item} isNew={!isAnswering} />
        {userIsSeller && !isAnswering && (
          <PressNativeTouchable
            testID="btnAnswerQuestion"
            onPress={() => setAnswering(true)}
            style={styles.link}
          >
            <AppText testID="txtBtnAnswerQuestion" weight="medium" color={PALETTE.BRAND_COLOR}>
              {translate('QA.answerQuestion')}
            </AppText>
            <AppImage source={byLanguage(Images.sppAnswer, Images.sppAnswerAr)} style={styles.arrow} />
          </PressNativeTouchable>
        )}
      </View>
      {isAnswering && (
        <AskAnswerQuestionInput
          type="sendAnswer"
          productId={product._id}
          question={item}
          reCallAnswersAndQuestion={reCallAnswersAndQuestion}
        />
      )}
    </View>
  )
}

const QuestionWithAnswer = ({ item }: Pick<Props, 'item'>) => (
  <View style={[styles.item, styles.answered]}>
    <Question item={item} />
    <View style={styles.answer}>
      <View style={styles.row}>
        <AppText testID="txtSellerAnswerTitle" size={12} weight="medium" style={styles.text}>
          {translate('QA.sellerAnswer')}
        </AppText>
        <DateLine date={item.updated_date} />
      </View>
      <AppText testID="txtSellerAnswer" color={PALETTE.grey_500}>
        {item.answer}
      </AppText>
    </View>
  </View>
)

const Question = ({ item, isNew = false }: { item: ProductQuestion; isNew?: boolean }) => (
  <View style={styles.question}>
    {isNew && <View style={styles.dot} />}
    <View style={styles.text}>
      <AppText testID="txtBuyerQuestion" weight="medium">
        {`${translate('QA.q').trim()} ${item.question}`}
      </AppText>
      <DateLine date={item.created_date} />
    </View>
  </View>
)

/** Day, month and year, with the same digits in both languages. */
const DateLine = ({ date }: { date: string }) => (
  <AppText testID="txtAskedInWithDate" size={12} color={PALETTE.grey_400}>
    {dateText(date, 'DD/MM/YYYY', 'en')}
  </AppText>
)

const styles = StyleSheet.create({
  item: { marginBottom: verticalScale(12) },
  open: { padding: 16, borderRadius: 5, backgroundColor: PALETTE.GREY_100 },
  answered: {
    gap: verticalScale(10),
    padding: 10,
    borderWidth: 1,
    borderColor: PALETTE.GREY_200,
    borderRadius: 4,
    backgroundColor: PALETTE.WHITE,
  },
  question: { flexDirection: 'row', gap: horizontalScale(8) },
  dot: {
    width: 8,
    height: 8,
    marginTop: verticalScale(7),
    borderRadius: 4,
    backgroundColor: APP_COLORS.errorRed,
  },
  text: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, minHeight: 44 },
  arrow: { width: 20, height: 20 },
  answer: { gap: 4, padding: 10, borderWidth: 2, borderColor: PALETTE.GREY_200, borderRadius: 4 },
  row: { flexDirection: 'row', alignItems: 'center' },
})
