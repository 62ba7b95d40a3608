import { StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { AppText } from '#/design/AppText'
import { FoldingCard } from '#/design/FoldingCard'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { type FaqQuestion, faqOf } from './questions'

/** What people ask about products of a category, known by its English name. */
export function Faq({ categoryName }: { categoryName?: string }) {
  const { title, questions } = faqOf(categoryName)
  return (
    <View testID="modalFAQ" style={styles.section}>
      <AppText testID="headingFAQ" accessibilityRole="header" size={16} weight="semi_bold">
        {translate(title)}
      </AppText>
      <View>
        {questions.map((entry, index) => (
          <FoldingCard key={entry.question} title={translate(entry.question)} titleTestID="txtFAQQuestion">
            <Answer {...entry} testID={`txtFAQAnswer${index + 1}`} />
          </FoldingCard>
        ))}
      </View>
    </View>
  )
}

const Answer = ({ answer, steps, hasChat, testID }: FaqQuestion & { testID: string }) => (
  <AppText testID={testID} color={PALETTE.grey_500} style={styles.answer}>
    {translate(answer)}
    {steps?.map(({ title, text }) => (
      <AppText key={title}>
        {'\n\n'}
        <AppText weight="medium" color={PALETTE.grey_600}>
          {translate(title)}
        </AppText>
        {translate(text)}
      </AppText>
    ))}
    {hasChat && (
      <AppText accessibilityRole="link" weight="bold" style={styles.link} onPress={() => sendWhatsApp()}>
        {translate('velmoButton')}
      </AppText>
    )}
  </AppText>
)

const styles = StyleSheet.create({
  section: {
    gap: verticalScale(4),
    paddingTop: verticalScale(20),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: PALETTE.WHITE,
  },
  answer: { lineHeight: normalizeFontSize(22) },
  link: { color: PALETTE.BRAND_COLOR, textDecorationLine: 'underline' },
})
