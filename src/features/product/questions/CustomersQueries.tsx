import { StyleSheet, View } from 'react-native'

import type { Product } from '#/data/records'
import { useUser } from '#/data/user'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { Navigation } from '#/navigation/params'

import { AskAnswerQuestionInput } from './AskAnswerQuestionInput'
import { HeaderQueries } from './HeaderQueries'
import { QuestionAnswer } from './QuestionAnswer'
import { useProductQuestions } from './useProductQuestions'

/** How many questions the product's record holds; further ones have a screen of their own. */
const SHOWN = 2

type Props = { navigation: Navigation; product: Product }

/** What buyers have asked about the product, and a way to ask or to answer. */
export function CustomersQueries({ navigation, product }: Props) {
  const { questions, total, refresh } = useProductQuestions(product, navigation)
  const isSellerProduct = useUser()?._id === product.seller_id
  const isEmpty = questions.length === 0

  return (
    <View style={styles.section}>
      <HeaderQueries isSellerProduct={isSellerProduct} />
      {!isSellerProduct && (
        <View style={styles.ask}>
          <AskAnswerQuestionInput
            type="sendQuestion"
            productId={product._id}
            reCallAnswersAndQuestion={refresh}
          />
        </View>
      )}
      <View testID="sectionPreviouslyAskedQuestions" style={styles.list}>
        {!(isSellerProduct && isEmpty) && (
          <AppText
            testID="headingPreviouslyAskedQuestions"
            accessibilityRole="header"
            size={16}
            weight="medium"
            style={styles.title}
          >
            {translate('qaScreen.questionsBuyers').trim()}
          </AppText>
        )}
        {questions.map((question) => (
          <CardBoundary key={question._id} record={question}>
            <QuestionAnswer
              item={question}
              product={product}
              userIsSeller={isSellerProduct}
              reCallAnswersAndQuestion={refresh}
            />
          </CardBoundary>
        ))}
        {total > SHOWN && (
          <PressNativeTouchable
            onPress={() =>
              navigate('QuestionsAndAnswers', { productId: product._id, isSellerProduct, product })
            }
            style={styles.link}
          >
            <AppText testID="txtViewAll" weight="medium" color={PALETTE.grey_500} style={styles.underlined}>
              {translate('qaScreen.viewAllQA')}
            </AppText>
          </PressNativeTouchable>
        )}
        {isEmpty && <NoQuestions isSellerProduct={isSellerProduct} />}
      </View>
    </View>
  )
}

const NoQuestions = ({ isSellerProduct }: { isSellerProduct: boolean }) => (
  <View testID="txtNoQuestions" style={styles.empty}>
    <AppImage testID="iconNoQuestion" source={Images.emptyQuestion} style={styles.picture} />
    <AppText testID="txtNoQuestions" weight="medium" align="center">
      {translate('productNoQuestion')}
    </AppText>
    <AppText testID="txtNoQuestions" size={12} color={PALETTE.grey_400} align="center">
      {translate(isSellerProduct ? 'notReceived' : 'beFirst')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  section: { backgroundColor: PALETTE.WHITE },
  ask: { marginTop: -46, marginHorizontal: 16 },
  list: {
    marginHorizontal: 16,
    paddingVertical: verticalScale(20),
    borderBottomWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  title: { marginBottom: verticalScale(12) },
  link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center' },
  underlined: { borderBottomWidth: 1, borderColor: PALETTE.grey_400 },
  empty: { alignItems: 'center', gap: 4 },
  picture: { width: 168, height: 168 },
})
