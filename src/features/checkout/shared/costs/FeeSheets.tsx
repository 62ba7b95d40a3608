/*
 * Shows two explanatory sheets, one about the service fee and one about the tax on a home, both
 * built on the private `Sheet`. They keep no state: visibility and the close callback are passed
 * straight through, so the parent decides which one is open. The texts scroll, while the foot with
 * its button stays below them.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

/**
 * Nothing here hides a sheet. It calls `closeFeesModel`, and the caller has to answer by passing
 * `isVisible` as false.
 */
type Props = { isVisible: boolean; closeFeesModel: () => void }

/**
 * Shown in this order. The title doubles as the React key, so no two entries may share one, and
 * `as const` keeps the keys as literal types instead of widening them to `string`.
 */
const SERVICES = [
  { image: Images.moneyGurantee, title: 'serviceFees.moneyGurante', text: 'serviceFees.moneyGuranteDesc' },
  { image: Images.operationTeam, title: 'serviceFees.operationTeam', text: 'serviceFees.operationTeamDesc' },
  {
    image: Images.customerService,
    title: 'serviceFees.customerService',
    text: 'serviceFees.customerServiceDesc',
  },
] as const

/** What the service fee is for. */
export const ServiceFeesModal = (props: Props) => (
  <Sheet
    {...props}
    foot={
      <View style={styles.note}>
        <Image source={Images.serviceFees} style={styles.noteIcon} />
        <AppText testID="txtFeeIncludesVat" size={12} color={PALETTE.grey_500}>
          {translate('serviceFees.hintVatCom')}
        </AppText>
      </View>
    }
  >
    <AppText testID="txtModalTitle" accessibilityRole="header" size={20} weight="bold">
      {translate('serviceFees.title1')}
    </AppText>
    <AppText testID="txtModalDescription" color={PALETTE.grey_500} style={styles.text}>
      {translate('serviceFees.description')}
    </AppText>
    <AppText testID="txtModalSubTitle" size={16} weight="semi_bold" style={styles.subtitle}>
      {translate('serviceFees.title2')}
    </AppText>
    {SERVICES.map(({ image, title, text }) => (
      <View key={title} style={styles.service}>
        <Image testID="iconVelmoService" source={image} style={styles.picture} />
        <View style={styles.texts}>
          <AppText testID="txtVelmoServicesTitle" weight="semi_bold">
            {translate(title)}
          </AppText>
          <AppText testID="txtVelmoServicesDesc" size={13} color={PALETTE.grey_500}>
            {translate(text)}
          </AppText>
        </View>
      </View>
    ))}
  </Sheet>
)

/** Why a home costs a tax, and how much. */
export const RealStateModel = (props: Props) => (
  <Sheet {...props}>
    <AppText accessibilityRole="header" size={18} weight="bold">
      {translate('titleModalRealState')}
    </AppText>
    <AppText color={PALETTE.grey_500} style={styles.text}>
      {translate('descriptionModalRealState')}
    </AppText>
    <AppText weight="bold" style={styles.subtitle}>
      {translate('contactToUs')}
    </AppText>
  </Sheet>
)

/**
 * `foot` goes above the button and outside the scrolling part. The sheet about the tax on a home
 * gives none, so there the button stands alone.
 */
type SheetProps = Props & { foot?: ReactNode; children: ReactNode }

/**
 * The button and the modal's own `closeModal` get the same callback, so the parent needn't tell
 * one way of closing from the other.
 */
const Sheet = ({ isVisible, closeFeesModel, foot, children }: SheetProps) => (
  <AppModal isVisible={isVisible} closeModal={closeFeesModel} backdropOpacity={0.6}>
    <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <View style={styles.foot}>
      {foot}
      <AppButton
        testID="btnIUnderstand"
        title={translate('serviceFees.iUnderstand')}
        onPress={closeFeesModel}
        style={styles.button}
        titleStyle={styles.buttonTitle}
      />
    </View>
  </AppModal>
)

/**
 * `scroller` may shrink, so texts that are too tall give up height and scroll instead of pushing
 * the foot out. `texts` fills the width beside the picture, which makes long descriptions wrap. In
 * `buttonTitle` the size comes after the spread font, so it wins over a size that the font might
 * bring.
 */
const styles = StyleSheet.create({
  scroller: { flexShrink: 1 },
  content: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(24),
    paddingBottom: verticalScale(24),
  },
  text: { lineHeight: normalizeFontSize(22) },
  subtitle: { marginTop: verticalScale(8) },
  service: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(14),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
  },
  picture: { width: 44, height: 44, resizeMode: 'contain' },
  texts: { flex: 1, gap: 2 },
  foot: { gap: verticalScale(12), paddingVertical: verticalScale(16), backgroundColor: PALETTE.GREY_100 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: horizontalScale(24) },
  noteIcon: { width: 15, height: 15 },
  button: { width: horizontalScale(326), borderRadius: 4 },
  buttonTitle: { ...FONTS.bold, fontSize: normalizeFontSize(16) },
})
