import { type Ref, useRef } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import type { CommissionSettings, PriceLabel } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { lookOf } from './looks'
import { competitiveCommissionOf } from './rules/commission'

const STRIPS = {
  Excellent: { background: '#E9F9F2', ink: GREEN_INK },
  Expensive: { background: '#FEEDED', ink: RED_INK },
  others: { background: COLORS.aliceBlue, ink: COLORS.primaryBlue },
}

type Props = { label: PriceLabel; settings: CommissionSettings }

/** A fair price earns a lower commission. */
export function CompetitiveBox({ label, settings }: Props) {
  const sheet = useRef<ModalizeRef>(null)
  const { background, ink } = label === 'Excellent' || label === 'Expensive' ? STRIPS[label] : STRIPS.others

  return (
    <View style={[styles.box, { borderTopColor: ink }]}>
      <View style={styles.head}>
        <Image source={lookOf(label).icon} style={styles.icon} />
        <View style={styles.words}>
          <AppText weight="bold">{`${translate('competitivePrice')} ${translate('lessCommission')}`}</AppText>
          <AppText size={12} color={PALETTE.grey_500}>
            {translate('desComission')}
          </AppText>
          <PressNativeTouchable onPress={() => sheet.current?.open()} style={styles.link}>
            <AppText size={12} weight="medium" color={COLORS.primaryBlue}>
              {translate('recommendedPrice.readMore')}
            </AppText>
          </PressNativeTouchable>
        </View>
      </View>
      <View style={[styles.strip, { backgroundColor: background }]}>
        <AppText size={11} weight="medium" style={styles.words}>
          {`${translate('velmoComission')} ${translate('velmoComission2')}`}
        </AppText>
        <AppText size={22} weight="bold" color={ink}>
          {`${competitiveCommissionOf(label, settings)}%`}
        </AppText>
      </View>
      <ReadMoreSheet ref={sheet} settings={settings} onClose={() => sheet.current?.close()} />
    </View>
  )
}

type SheetProps = { ref: Ref<ModalizeRef>; settings: CommissionSettings; onClose: () => void }

const ReadMoreSheet = ({ ref, settings, onClose }: SheetProps) => (
  <Modalize ref={ref}>
    <View style={styles.sheet}>
      <Image source={Images.comissionVelmoIcon} style={styles.logo} />
      <AppText>{translate('KnowMoreAbout')}</AppText>
      <AppText accessibilityRole="header" size={18} weight="bold">
        {translate('ourCommissionStr')}
      </AppText>
      <AppText size={13}>{translate('velmoCommissionStrP1')}</AppText>
      <AppText size={13}>{translate('velmoCommissionStrP2')}</AppText>
      <Separator />
      <View style={styles.line}>
        <AppText size={11} color={PALETTE.grey_500} style={styles.words}>
          {translate('Pricing')}
        </AppText>
        <AppText size={11} color={PALETTE.grey_500}>
          {translate('commission')}
        </AppText>
      </View>
      {[
        { name: translate('FairPrice'), dot: COLORS.primaryBlue, share: settings.fairCommission },
        { name: translate('AboveMarket'), dot: COLORS.orange, share: settings.expensiveLBCommission },
        {
          name: translate('SignificantlyAboveMarket'),
          dot: COLORS.red,
          share: settings.expensiveUBCommission,
        },
      ].map(({ name, dot, share }) => (
        <View key={name} style={styles.line}>
          <View style={[styles.dot, { backgroundColor: dot }]} />
          <AppText style={styles.words}>{name}</AppText>
          <AppText weight="bold">{`${share}%`}</AppText>
        </View>
      ))}
      <AppButton title={translate('iUnderstand')} onPress={onClose} style={styles.button} />
    </View>
  </Modalize>
)

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    borderWidth: 1,
    borderTopWidth: 3,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  head: { flexDirection: 'row', gap: horizontalScale(10), padding: horizontalScale(14), paddingBottom: 0 },
  icon: { width: 26, height: 26, resizeMode: 'contain' },
  words: { flex: 1 },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  strip: { flexDirection: 'row', alignItems: 'center', padding: horizontalScale(14) },
  sheet: { gap: verticalScale(10), padding: horizontalScale(20) },
  logo: { width: 40, height: 40, resizeMode: 'contain' },
  line: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  dot: { width: 8, height: 8, borderRadius: 4 },
  button: { marginTop: verticalScale(12) },
})
