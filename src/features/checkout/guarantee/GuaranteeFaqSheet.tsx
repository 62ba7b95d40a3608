/*
 * Shows six fixed questions with folding answers in a sheet. The parent controls it: it opens the
 * sheet through the ref it passes in, and its onClose has to do the closing, because the button at
 * the bottom only reports the press.
 */
import type { Ref } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { FoldingCard } from '#/design/FoldingCard'
import { Images } from '#/design/images'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

/**
 * Each number makes a pair of translation keys, such as Question3 and Answer3, so another question
 * needs both texts. The literal types let TypeScript work out the exact keys.
 */
const NUMBERS = [1, 2, 3, 4, 5, 6] as const

/** Questions about the guarantee, answered without leaving the checkout. */
export const GuaranteeFaqSheet = ({ ref, onClose }: { ref: Ref<ModalizeRef>; onClose: () => void }) => (
  <Modalize ref={ref} modalHeight="73%">
    <View testID="modalGuaranteeFaq" style={styles.content}>
      <Image source={Images.shieldCheckIcon} style={styles.shield} />
      <AppText size={16} color={PALETTE.BRAND_COLOR}>
        {translate('questionandAnswers')}
      </AppText>
      <AppText accessibilityRole="header" size={22} weight="bold">
        {translate('aboutguranteeTitle')}
      </AppText>
      <ScrollView style={styles.list}>
        {NUMBERS.map((number) => (
          <FoldingCard key={number} title={translate(`VelmoGuranteeQuestionLIst.Question${number}`)}>
            {translate(`VelmoGuranteeQuestionLIst.Answer${number}`)}
          </FoldingCard>
        ))}
      </ScrollView>
      <AppButton testID="btnUnderstood" title={translate('iUnderstand')} onPress={onClose} />
    </View>
  </Modalize>
)

/**
 * The list takes the height that is left, so the questions scroll while the heading and the button
 * stay in place.
 */
const styles = StyleSheet.create({
  content: { flex: 1, padding: horizontalScale(20), paddingBottom: verticalScale(12) },
  shield: { width: 40, height: 40, marginBottom: verticalScale(8) },
  list: { flex: 1, marginVertical: verticalScale(12) },
})
