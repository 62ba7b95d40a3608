import { useState } from 'react'
import { Image, StyleSheet } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { toggled } from '#/app/helpers/toggled'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { FoldingCard } from '#/design/FoldingCard'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { ScrollView } from '#/platform/lists'

import { faqEntries, type FaqMenuItem, menu } from './faqEntries'

export function FAQ() {
  const [type, setType] = useState<FaqMenuItem['type']>('all')
  const [open, setOpen] = useState<number[]>([])
  const currency = useCurrency()

  return (
    <Screen
      testID="screenFAQ"
      background={PALETTE.GREY_100}
      header={<HeaderWithBack title={translate('faq')} onBackPressHandler={() => goBack()} />}
      style={styles.content}
    >
      <AppImage
        testID="iconQuestion"
        source={Images.findAnswer}
        contentFit="contain"
        style={styles.picture}
      />
      <AppText
        testID="txtFindYourAnswer"
        accessibilityRole="header"
        size={16}
        weight="bold"
        align="center"
        color={COLORS.primaryBlue}
      >
        {translate('findYourAnswers')}
      </AppText>
      <ScrollView
        testID="listOptins"
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {menu().map((item) => (
          <Chip
            key={item.id}
            item={item}
            isSelected={item.type === type}
            onPress={() => setType(item.type)}
          />
        ))}
      </ScrollView>
      {faqEntries
        .filter((entry) => type === 'all' || entry.type === type)
        .map(({ id, question, questionAr, answer, answerAr }) => (
          <FoldingCard
            key={id}
            title={byLanguage(question, questionAr)}
            titleTestID="txtQuestion"
            isOpen={open.includes(id)}
            onToggle={() => setOpen(toggled(open, id))}
            style={styles.card}
          >
            <AppText testID="txtAnswer" color={COLORS.grayText2}>
              {byLanguage(answer, answerAr).replace('currency', currency)}
            </AppText>
          </FoldingCard>
        ))}
    </Screen>
  )
}

type ChipProps = { item: FaqMenuItem; isSelected: boolean; onPress: () => void }

const Chip = ({ item, isSelected, onPress }: ChipProps) => (
  <PressNativeTouchable
    testID="blockOption"
    accessibilityState={{ selected: isSelected }}
    onPress={onPress}
    style={[styles.chip, isSelected && styles.selected]}
  >
    <Image testID="iconOption" source={isSelected ? item.iconAct : item.icon} style={styles.icon} />
    <AppText testID="txtOption" size={12} color={isSelected ? COLORS.primaryBlue : COLORS.grayText2}>
      {byLanguage(item.title, item.titleAr)}
    </AppText>
  </PressNativeTouchable>
)

const SIDE = horizontalScale(18)

const styles = StyleSheet.create({
  content: { gap: verticalScale(10), padding: SIDE },
  picture: { width: 180, height: 100, alignSelf: 'center' },
  strip: { flexGrow: 0, marginHorizontal: -SIDE },
  chips: { gap: horizontalScale(10), paddingHorizontal: SIDE, paddingVertical: verticalScale(8) },
  chip: {
    width: 100,
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: COLORS.white,
    backgroundColor: COLORS.white,
  },
  selected: { borderColor: COLORS.primaryBlue },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  card: {
    paddingHorizontal: horizontalScale(14),
    borderBottomWidth: 0,
    borderRadius: 10,
    backgroundColor: COLORS.white,
  },
})
