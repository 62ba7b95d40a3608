/*
 * Draws the bill of a purchase or a bid from costs that were calculated elsewhere; no sums are
 * done here. The price stands alone until `costs` arrive, and then the other lines join it, those
 * that don't apply being left out. While newer costs load, the old lines stay but fade, and a
 * skeleton takes the place of the total. With `onRetry` given, a notice with a retry button stands
 * there instead. The only state kept is which of the two explanatory sheets is open.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useCurrency, useMoney, usePlainMoney } from '#/app/helpers/money'
import type { Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { CardHeading } from '../CardHeading'
import { offersGuarantee } from '../guarantee'
import { NoAnswer } from '../NoAnswer'
import { CostRow } from './CostRow'
import { type Costs, USUAL_SHIPPING_CHARGE } from './costs'
import { RealStateModel, ServiceFeesModal } from './FeeSheets'

type Props = {
  /**
   * Handed on to `offersGuarantee` and used for nothing else, so a product with only part of its
   * data will do.
   */
  product: Partial<Pick<Product, 'tags' | 'models'>>
  /** The price of the product or the bid, which stands alone until the costs are there. */
  price: number | undefined
  /**
   * When this is undefined, the other props tell why: `isLoading` brings skeleton lines, `onRetry`
   * the notice, and with neither of them the total line is left out altogether.
   */
  costs: Costs | undefined
  /**
   * Changes only the label of the first line; the amounts come ready in `price` and `costs`.
   */
  isBid?: boolean
  /** New costs are on their way, so these are no longer to be relied on. */
  isLoading?: boolean
  /** Given when no answer came. */
  onRetry?: () => unknown
}

/** The lines that nearly every price has. */
const LINES = ['shippingCharges', 'serviceFeeWithVat'] as const

/** What the buyer pays, line by line. */
export function CostCard({ product, price, costs, isBid = false, isLoading = false, onRetry }: Props) {
  const money = useMoney()
  const plain = usePlainMoney()
  // One value serves both sheets, so they can't be visible at once. Undefined means that neither
  // is open.
  const [sheet, setSheet] = useState<'fees' | 'realEstate'>()
  const close = () => setSheet(undefined)

  // A real estate VAT other than 0 is what marks a home. The flag renames the price line, hides
  // delivery even where `shipping` is 0, and adds the VAT line with its info button. It stays
  // false until the costs are there, so a home starts out with the ordinary price label.
  const isRealEstate = Boolean(costs?.realEstateVat)
  // The bid is asked about first, so a bid on a home still gets the bid's label.
  const priceLabel = isBid ? 'bidding.bidStartPrice' : isRealEstate ? 'DorvaneName' : 'devicePrice'

  // Delivery and guarantee tell 0 from undefined: a `shipping` of 25 shows the amount, 0 shows
  // `FreeDelivery`, and undefined shows no line, because an unnamed charge must not pass for a
  // free one. The first line uses `price` while loading, and also where `costs.price` is 0. The
  // discount is held as a positive number and negated here, so 50 appears as -50.
  return (
    <SectionCard testID="containerCostSummary">
      <CardHeading
        icon={Images.orderSummaryIcon}
        iconTestID="iconCostSummarySection"
        title={`${translate('costSummary')}:`}
        titleTestID="txtCostSummarySection"
      />
      <CostRow
        name="DevicePrice"
        label={translate(priceLabel)}
        value={plain((!isLoading && costs?.price) || price)}
      />
      {costs && (
        <View style={[styles.rows, (isLoading || onRetry) && styles.outdated]}>
          {costs.addOns > 0 && (
            <CostRow name="AddOnsPrice" label={translate('addOnsPrice')} value={plain(costs.addOns)} />
          )}
          {!isRealEstate && costs.shipping !== undefined && (
            <CostRow
              name="ShippingCharges"
              label={translate('shippingCharges')}
              value={costs.shipping ? plain(costs.shipping) : <FreeDelivery />}
            />
          )}
          {offersGuarantee(product) && costs.guarantee !== undefined && (
            <CostRow
              name="Guarantee"
              label={translate('grantueeName')}
              value={costs.guarantee ? plain(costs.guarantee) : translate('free')}
              color={costs.guarantee ? undefined : GREEN_INK}
            />
          )}
          <CostRow name="ServiceFee" label={translate('serviceFeeWithVat')} value={money(costs.serviceFee)} />
          {isRealEstate && (
            <CostRow name="TamaraFee" label={translate('realEstateVAT')} value={money(costs.realEstateVat)}>
              <PressNativeTouchable
                accessibilityLabel={translate('titleModalRealState')}
                hitSlop={14}
                onPress={() => setSheet('realEstate')}
              >
                <Image source={Images.realState} style={styles.info} />
              </PressNativeTouchable>
            </CostRow>
          )}
        </View>
      )}
      {!costs &&
        isLoading &&
        LINES.map((label) => (
          <CostRow key={label} label={translate(label)} value={<Skeleton style={styles.amount} />} />
        ))}
      <Separator />
      {!!costs?.instalmentFee && (
        <CostRow label={translate('tamaraExtraFee')} value={money(costs.instalmentFee)} />
      )}
      {!!costs?.discount && (
        <CostRow
          name="DiscountCode"
          label={translate('orderDiscountCode')}
          value={money(-costs.discount)}
          color={RED_INK}
        />
      )}
      {onRetry ? (
        <NoAnswer testID="btnRetryCosts" text={translate('priceUnknown')} onRetry={onRetry} />
      ) : (
        // Guests aren't told the costs of a bid.
        (costs || isLoading) && (
          <CostRow
            isTotal
            name="TotalPrice"
            label={translate(costs?.discount ? 'totalAfterDiscount' : 'total')}
            value={
              isLoading || !costs ? (
                <Skeleton testID="loadingTotal" style={styles.total} />
              ) : (
                money(costs.total)
              )
            }
            color={GREEN_INK}
          />
        )
      )}
      <PressNativeTouchable accessibilityRole="link" onPress={() => setSheet('fees')} style={styles.link}>
        <AppText
          testID="linkMoreAboutFee"
          size={13}
          weight="medium"
          color={PALETTE.BRAND_COLOR}
          style={styles.linkText}
        >
          {translate('readMoreAboutFees')}
        </AppText>
      </PressNativeTouchable>
      <ServiceFeesModal isVisible={sheet === 'fees'} closeFeesModel={close} />
      <RealStateModel isVisible={sheet === 'realEstate'} closeFeesModel={close} />
    </SectionCard>
  )
}

/** What delivery usually costs, struck out. */
function FreeDelivery() {
  const currency = useCurrency()
  // `CostRow` gives a test ID to string values alone, so this element brings its own:
  // `txtShippingChargesValue` is the same ID that a plain delivery amount gets there.
  return (
    <View style={styles.delivery}>
      <AppText testID="txtShippingChargesValue" color={RED_INK} style={styles.struck}>
        {`${USUAL_SHIPPING_CHARGE} ${currency}`}
      </AppText>
      <Image source={Images.rocket} style={styles.rocket} />
      <AppText testID="txtShippingOnUs" weight="semi_bold" color={GREEN_INK}>
        {translate('shippingOnUs')}
      </AppText>
    </View>
  )
}

/**
 * The info icon is 16 high and its `hitSlop` adds 14 on either side, which makes 44, the same
 * touch height as `link` has. `byLanguage` runs once, when this module loads, so the mirroring of
 * `info` doesn't follow a later change of language by itself.
 */
const styles = StyleSheet.create({
  rows: { gap: verticalScale(12) },
  outdated: { opacity: 0.45 },
  info: { width: 16, height: 16, marginStart: 6, transform: [{ scaleX: byLanguage(-1, 1) }] },
  delivery: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  struck: { textDecorationLine: 'line-through' },
  rocket: { width: 16, height: 16, resizeMode: 'contain' },
  amount: { width: horizontalScale(70), height: verticalScale(16) },
  total: { width: horizontalScale(110), height: verticalScale(22) },
  link: {
    minHeight: 44,
    justifyContent: 'center',
    alignSelf: 'flex-start',
    marginBottom: verticalScale(-12),
  },
  linkText: { textDecorationLine: 'underline' },
})
