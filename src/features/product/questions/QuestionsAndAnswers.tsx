import { useQuery } from '@tanstack/react-query'
import { StyleSheet } from 'react-native'

import { list } from '#/data/complete'
import { completeProductQuestion } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Id, ProductQuestion } from '#/data/records'
import { V2 } from '#/data/url'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { COLORS, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { QuestionAnswer } from './QuestionAnswer'

/** Every question about a product. Its seller can answer here too. */
export function QuestionsAndAnswers({ route, navigation }: ScreenProps<'QuestionsAndAnswers'>) {
  const { productId, isSellerProduct, product } = route.params
  const questions = useQuery({
    queryKey: ['All Questions', productId, isSellerProduct],
    queryFn: () => readAll(productId, isSellerProduct),
  })

  return (
    <>
      <Screen
        testID="screenQuestionsAndAnswers"
        header={
          <HeaderWithTitle
            title={translate('QA.title')}
            titleStyle={styles.title}
            hasBackButton
            iconSize={24}
            onBackPressHandler={() => navigation.goBack()}
          />
        }
        style={styles.content}
      >
        <AppText
          accessibilityRole="header"
          weight="medium"
          color={PALETTE.TEXT_LIGHT}
          style={styles.subtitle}
        >
          {translate('qaScreen.questionsBuyers').trim()}
        </AppText>
        {questions.isLoadingError && <ListEmptyComponent noAnswer onPress={questions.refetch} />}
        {questions.data?.map((question) => (
          <CardBoundary key={question._id} record={question}>
            <QuestionAnswer
              item={question}
              product={product}
              userIsSeller={isSellerProduct}
              reCallAnswersAndQuestion={questions.refetch}
            />
          </CardBoundary>
        ))}
      </Screen>
      <VelmoLoader isVisible={questions.isLoading} isReading />
    </>
  )
}

async function readAll(productId: Id, isSeller: boolean) {
  const url = `${V2}product/${encodeURIComponent(productId)}/ask-seller?isSeller=${isSeller}`
  const { responseData } = await resultOf(getAPI<ApiEnvelopeV2<ProductQuestion[]>>(url))
  return list(completeProductQuestion)(responseData)
}

const styles = StyleSheet.create({
  title: { color: COLORS.primaryBlue },
  content: { paddingHorizontal: 16 },
  subtitle: { marginVertical: verticalScale(16) },
})
