import { useEffect, useEffectEvent, useRef } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { useMoney } from '#/app/helpers/money'
import { updateSelling } from '#/data/actions'
import type { Url } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { ListingImages } from '#/design/images'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { Separator } from '#/design/Separator'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { CostRow } from '#/features/checkout/shared/costs/CostRow'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

import { HelpHeading } from './HelpHeading'
import { conditionRating } from './listingTexts'
import { ratingOf, scoreOf } from './score'
import { answerPairs } from '../confirmation/details/answerPairs'
import { usePostListing } from '../confirmation/usePostListing'
import { ListingStep, Step, Title } from '../kit/ListingStep'
import { PostingLoader } from '../kit/PostingLoader'

/** All of a listing on one page, graded by its answers alone. */
export function Summary() {
  const dispatch = useDispatch()
  const money = useMoney()
  const draft = useParam('selling')
  const isBusy = useParam('listProductLoading') ?? false
  const grades = useRef<ModalizeRef>(null)
  const post = usePostListing()

  const questions = draft.questionnaire?.questions ?? []
  const score = scoreOf(questions)
  const texts = answerPairs(questions)
  const complete = useEffectEvent(() => dispatch(updateSelling({ score, ...texts })))
  useEffect(() => void complete(), [])

  const answers = byLanguage(texts.answer_to_questions, texts.answer_to_questions_ar)
  const { model, capacity, listingDuration, photos = [] } = draft
  const device = [
    model && byLanguage(model.model_name, model.model_name_ar),
    capacity && byLanguage(capacity.varientEn, capacity.varientAr),
  ]
  const { address, bankDetail } = useUser() ?? {}

  return (
    <>
      <ListingStep
        testID="screenSummary"
        title={translate('summary')}
        style={styles.content}
        next={{ disabled: isBusy, onNext: post }}
        sheets={
          <Modalize ref={grades} modalHeight="80%">
            <Grades />
          </Modalize>
        }
      >
        <View>
          <Step step={9} total={9} />
          <Title title={translate('hereIsSummary')} />
        </View>
        <View style={styles.box}>
          <View style={styles.row}>
            <AppText testID="txtDevice" size={16} weight="bold" style={styles.text}>
              {joinTexts(device, ' - ')}
            </AppText>
            {photos[0] && <AppImage source={photos[0].uri} contentFit="cover" style={styles.cover} />}
          </View>
          <Separator />
          <CostRow label={translate('buyNowPrice')} value={money(draft.sell_price)} />
          <CostRow label={translate('minBidding')} value={money(draft.bid_price)} />
          <Separator />
          <HelpHeading title={translate('productCondition')} onPress={() => grades.current?.open()} />
          <AppText testID="txtGrade" weight="medium" style={styles.grade}>
            {ratingOf(score)?.condition}
          </AppText>
        </View>
        {questions.map(({ _id, icon }, index) => (
          <Row key={_id} image={icon} title={answers[index]!.question} details={[answers[index]!.answer]} />
        ))}
        <Row
          image={ListingImages.listing}
          title={translate('listDuration')}
          details={[listingDuration && byLanguage(listingDuration.option_en, listingDuration.option_ar)]}
        />
        <Row
          image={ListingImages.home}
          title={translate('addressDetail')}
          details={[address?.address, address?.city, address?.postal_code]}
        />
        <Row
          image={ListingImages.creditCard}
          title={translate('paymentDetails')}
          details={[bankDetail?.accountHolderName, bankDetail?.accountId, bankDetail?.bankName]}
        />
      </ListingStep>
      <VelmoLoader isVisible={isBusy} />
      <PostingLoader />
    </>
  )
}

type RowProps = { image: Url | ImageSourcePropType; title: string; details: (string | undefined)[] }

const Row = ({ image, title, details }: RowProps) => (
  <>
    <View style={styles.row}>
      {typeof image === 'string' ? (
        <AppImage source={image} contentFit="contain" style={styles.icon} />
      ) : (
        <Image source={image} style={styles.icon} />
      )}
      <View style={styles.text}>
        <AppText weight="medium">{title}</AppText>
        {details.filter(Boolean).map((detail, index) => (
          <AppText key={index} testID="txtDetail" size={13} color={PALETTE.grey_500}>
            {detail}
          </AppText>
        ))}
      </View>
    </View>
    <Separator />
  </>
)

const Grades = () => (
  <ScrollView contentContainerStyle={styles.grades}>
    <AppText accessibilityRole="header" size={18} weight="bold">
      {translate('condition')}
    </AppText>
    {Object.values(conditionRating).map(({ condition, conditionDesc }) => (
      <View key={condition} style={styles.entry}>
        <AppText weight="bold" color={PALETTE.BRAND_COLOR}>
          {condition}
        </AppText>
        <AppText>{conditionDesc}</AppText>
        <Separator />
      </View>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(16),
  },
  box: {
    gap: verticalScale(10),
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  text: { flex: 1 },
  cover: { width: 64, height: 64, borderRadius: 8 },
  grade: { padding: horizontalScale(12), borderRadius: 8, backgroundColor: COLORS.aliceBlue },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  grades: { gap: verticalScale(12), padding: horizontalScale(20) },
  entry: { gap: verticalScale(6) },
})
