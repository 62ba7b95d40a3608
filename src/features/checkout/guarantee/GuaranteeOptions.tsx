/*
 * Lists guarantees as radio rows, with a link to a sheet of questions about them. The choice lives
 * in the parent: a press reports the interval of its row, and the row whose interval equals the
 * one passed in is drawn as selected. If none is equal, no row is selected. The sheet is opened
 * and closed through a ref, so no state is needed for it here.
 */
import { useRef } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useShortMoney } from '#/app/helpers/money'
import type { Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { GREEN_INK } from '#/design/inks'
import { RadioMark } from '#/design/Marks'
import type { ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { GuaranteeFaqSheet } from './GuaranteeFaqSheet'
import { CardHeading } from '../shared/CardHeading'

/**
 * An option is known by its interval, which is both the React key and the value of the choice, so
 * two options of one list must not share it.
 */
type Option = Product['models']['extended_checks'][number]
/**
 * Without options the card still shows its heading and the link.
 */
type Props = { options: Option[] | undefined; interval: number; onChange: (interval: number) => void }

/** The guarantees that a buyer can choose from. */
export function GuaranteeOptions({ options = [], interval, onChange }: Props) {
  const sheet = useRef<ModalizeRef>(null)
  // The badge goes by position: the second option gets it, whatever its price, so sorting or
  // filtering the list moves it to another guarantee. A list of one shows no badge.
  return (
    <SectionCard testID="sectionGuarantee">
      <CardHeading icon={Images.shieldCheckIcon} title={translate('velmoGrantuee')} />
      {options.map((option, index) => (
        <CardBoundary key={option.interval} record={option}>
          <OptionCard
            option={option}
            isBest={index === 1}
            isSelected={option.interval === interval}
            onPress={() => onChange(option.interval)}
          />
        </CardBoundary>
      ))}
      <PressNativeTouchable
        accessibilityRole="link"
        hitSlop={15}
        onPress={() => sheet.current?.open()}
        style={styles.link}
      >
        <AppText
          testID="linkMoreAboutGuarantee"
          size={12}
          weight="medium"
          color={PALETTE.BRAND_COLOR}
          style={styles.linkText}
        >
          {translate('readMoreGurantee')}
        </AppText>
      </PressNativeTouchable>
      <GuaranteeFaqSheet ref={sheet} onClose={() => sheet.current?.close()} />
    </SectionCard>
  )
}

type CardProps = { option: Option; isBest: boolean; isSelected: boolean; onPress: () => void }

function OptionCard({ option, isBest, isSelected, onPress }: CardProps) {
  const money = useShortMoney()
  // The English value comes first and the Arabic one second, here and for the image of the badge.
  const { headText, description } = byLanguage(option.enContent, option.arContent)
  // The amount has three cases: undefined shows no price, 0 shows the word for free in green, and
  // anything else is written as money. Testing for undefined matters, as a plain truth test would
  // treat a free option like one without a price.
  return (
    <PressNativeTouchable
      testID="btnGuaranteeOption"
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[styles.option, isSelected && styles.selected]}
    >
      <RadioMark isSelected={isSelected} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} weight="semi_bold">
          {headText}
        </AppText>
        <AppText numberOfLines={3} size={12} color={PALETTE.grey_500}>
          {description}
        </AppText>
      </View>
      <View style={styles.price}>
        {isBest && (
          <Image
            testID="imgBestDeal"
            source={Images[byLanguage('bestDealEN', 'bestDealAR')]}
            style={styles.badge}
          />
        )}
        {option.amount !== undefined && (
          <AppText weight="bold" color={option.amount === 0 ? GREEN_INK : undefined}>
            {option.amount === 0 ? translate('free') : money(option.amount)}
          </AppText>
        )}
      </View>
    </PressNativeTouchable>
  )
}

/**
 * The border is equally wide in both states and only colours change, so the rows don't move when
 * another one is picked.
 */
const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(12),
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: PALETTE.GREY_200,
  },
  selected: { borderColor: '#93C0F4', backgroundColor: '#F3F9FE' },
  texts: { flex: 1, gap: verticalScale(2) },
  price: { alignItems: 'flex-end', gap: verticalScale(6) },
  badge: { width: 78, height: 20, resizeMode: 'contain' },
  link: { alignSelf: 'flex-start' },
  linkText: { textDecorationLine: 'underline' },
})
