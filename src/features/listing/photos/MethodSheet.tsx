import type { Ref } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RadioMark } from '#/design/Marks'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

type Method = 'Direct' | 'Bidding'

type Props = {
  ref: Ref<ModalizeRef>
  method: Method
  isBiddingAllowed: boolean
  onChoose: (method: Method) => void
  onClose: () => void
  onNext: () => void
}

/** Fixed price or bids: how the device is to be sold. */
export const MethodSheet = ({ ref, method, isBiddingAllowed, onChoose, onClose, onNext }: Props) => (
  <Modalize ref={ref} modalHeight="95%">
    <View testID="selectSellMethodScreen" style={styles.content}>
      <PressNativeTouchable testID="backBtn" onPress={onClose} style={styles.back}>
        <Image source={byLanguage(Images.backButtonEnglish, Images.backButtonArabic)} style={styles.arrow} />
        <AppText testID="backTxt">{translate('sellingMethod.back')}</AppText>
      </PressNativeTouchable>
      <AppText testID="sellingMethodHeading" accessibilityRole="header" size={20} weight="bold">
        {translate('sellingMethod.heading')}
      </AppText>
      <AppText testID="chooseBestTxt" color={PALETTE.grey_500} style={styles.hint}>
        {translate('sellingMethod.chooseBest')}
      </AppText>
      <Option
        isChosen={method === 'Direct'}
        onPress={() => onChoose('Direct')}
        testIDs={{
          row: 'fixedPriceBtn',
          image: 'fixedPriceImg',
          title: 'fixedPriceTxt',
          lines: ['enableBuyers', 'negotiate'],
          mark: ['fixedPriceSelected', 'fixedPriceNotSelected'],
        }}
        image={method === 'Direct' ? Images.fixedPriceEnabled : Images.fixedPriceDisabled}
        title={translate('sellingMethod.fixedPrice')}
        lines={[translate('sellingMethod.enableBuyers'), translate('sellingMethod.negotiate')]}
      />
      {isBiddingAllowed && (
        <Option
          isChosen={method === 'Bidding'}
          onPress={() => onChoose('Bidding')}
          testIDs={{
            row: 'bidBtn',
            image: 'bidImg',
            title: 'bidTxt',
            lines: ['buyersBidTxt', 'untilYouScceptTxt'],
            mark: ['bidSelected', 'bidNotSelected'],
          }}
          image={method === 'Bidding' ? Images.biddingEnabled : Images.biddingDisabled}
          title={translate('sellingMethod.bidding')}
          lines={[translate('sellingMethod.buyersBid'), translate('sellingMethod.untilAccept')]}
        />
      )}
      <AppButton
        testID="nextBtn"
        title={translate('sellingMethod.next')}
        onPress={onNext}
        style={styles.next}
      />
    </View>
  </Modalize>
)

type OptionProps = {
  isChosen: boolean
  onPress: () => void
  testIDs: {
    row: string
    image: string
    title: string
    lines: [string, string]
    mark: [chosen: string, open: string]
  }
  image: number
  title: string
  lines: [string, string]
}

const Option = ({ isChosen, onPress, testIDs, image, title, lines }: OptionProps) => (
  <PressNativeTouchable
    testID={testIDs.row}
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    onPress={onPress}
    style={[styles.option, isChosen && styles.chosen]}
  >
    <Image testID={testIDs.image} source={image} style={styles.image} />
    <View style={styles.words}>
      <AppText testID={testIDs.title} size={16} weight="semi_bold">
        {title}
      </AppText>
      {lines.map((line, index) => (
        <AppText key={line} testID={testIDs.lines[index]} size={11} color={PALETTE.grey_500}>
          {line}
        </AppText>
      ))}
    </View>
    <RadioMark testID={testIDs.mark[isChosen ? 0 : 1]} isSelected={isChosen} />
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: horizontalScale(20), paddingTop: verticalScale(16) },
  back: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, alignSelf: 'flex-start' },
  arrow: { width: 16, height: 16, resizeMode: 'contain' },
  hint: { marginBottom: verticalScale(16) },
  option: {
    minHeight: verticalScale(90),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    marginTop: verticalScale(12),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  chosen: { borderColor: PALETTE.BRAND_COLOR },
  image: { width: 44, height: 44, resizeMode: 'contain' },
  words: { flex: 1, gap: 2 },
  next: { width: '100%', marginTop: 'auto', marginBottom: verticalScale(16) },
})
