/*
 * Shows the selling fees on a card with a background picture, one row for the percentage and one
 * for the fixed amount, followed by a link to the benefits. Each row appears when its amount is
 * above zero, so a seller without fees sees just the heading and the link. The amounts arrive
 * already worked out, and pressing the link is left to the caller.
 */
import { Image, ImageBackground, StyleSheet, View } from 'react-native'

import { useShortMoney } from '#/app/helpers/money'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

/**
 * The two amounts are independent, so both rows, one or neither may show. With a percentage of 5
 * and a fixed part of 0, there is a single row, for the percentage.
 */
type Props = {
  commissionTotalFixed: number
  commissionTotalPercentage: number
  onOpenBenefits: () => void
}

/** What the marketplace takes of the price, and what for. */
export function FeeView({ commissionTotalFixed, commissionTotalPercentage, onOpenBenefits }: Props) {
  // Formats the fixed fee as money; the percentage goes into its translated text as a bare number
  // instead.
  const money = useShortMoney()
  return (
    <ImageBackground
      source={Images.commissionBg}
      resizeMode="stretch"
      style={styles.card}
      imageStyle={styles.background}
    >
      <View style={styles.head}>
        <Image source={Images.commissionIcon} style={styles.icon} />
        <View>
          <AppText testID="txtCommisionHeading" size={12} color={PALETTE.grey_500}>
            {translate('commissionModal.heading')}
          </AppText>
          <AppText testID="txtCommisionTitle" weight="bold">
            {translate('commissionModal.title')}
          </AppText>
        </View>
      </View>
      {commissionTotalPercentage > 0 && (
        <Fee
          amount={translate('commissionModal.paymentFeePercent', { payment: commissionTotalPercentage })}
          description={translate('commissionModal.paymentFee')}
        />
      )}
      {commissionTotalFixed > 0 && (
        <Fee
          amount={money(commissionTotalFixed)}
          description={translate('commissionModal.shippingSupport')}
        />
      )}
      <PressNativeTouchable onPress={onOpenBenefits} style={styles.link}>
        <AppText testID="txtHassleFreeSelling" size={12} weight="medium" color={COLORS.primaryBlue}>
          {translate('commissionModal.bottomText')}
        </AppText>
      </PressNativeTouchable>
    </ImageBackground>
  )
}

/**
 * Both kinds of fee share this row and therefore its test IDs, so a test that finds
 * txtFeePercentage may get two matches, the percentage first.
 */
const Fee = ({ amount, description }: { amount: string; description: string }) => (
  <View style={styles.fee}>
    <AppText testID="txtFeePercentage" weight="bold">
      {amount}
    </AppText>
    <AppText testID="txtFeeDescription" size={12} color={PALETTE.grey_600} style={styles.text}>
      {description}
    </AppText>
  </View>
)

/**
 * The mirroring for right-to-left sits in the image's own style, so the picture flips while the
 * text over it stays readable. The card has no bottom padding because the link's minimum height of
 * 44 already leaves space there.
 */
const styles = StyleSheet.create({
  card: { gap: verticalScale(10), padding: horizontalScale(14), paddingBottom: 0 },
  background: { borderRadius: 8, transform: [{ scaleX: isRTL ? -1 : 1 }] },
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  icon: { width: 36, height: 36, resizeMode: 'contain' },
  fee: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  text: { flex: 1 },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
})
