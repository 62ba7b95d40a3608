import { StyleSheet, View } from 'react-native'

import { useHasInstalments } from '#/app/config/regionConfig'
import { lendersFor, quarterOf } from '#/app/helpers/prices'
import { Cars, RealEstate } from '#/constants/tables'
import type { Id } from '#/data/records'
import { useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate, translateCode } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { usePrescoreQuery } from './usePrescoreQuery'

/** How long a car is paid for. */
const CAR_MONTHS = 60

type Props = {
  productId: Id
  price: number
  currency: string
  categoryName: string | undefined
}

/** The monthly instalment, with the logos of the providers that accept this purchase. */
export function VelmoInstallmentOptions({ productId, price, currency, categoryName }: Props) {
  const hasInstalments = useHasInstalments()
  const settings = useParam('settings')
  const tamara = usePrescoreQuery(price, productId, 'tamara', 'TAMARA')
  const tabby = usePrescoreQuery(price, productId, 'tabby', 'TABBY')

  if (!hasInstalments || categoryName === RealEstate.CategoryName) return null
  if (categoryName === Cars.CategoryName) {
    return (
      <View style={styles.row}>
        <Caption text={translate('installmentCar')} />
        <Amount amount={(price / CAR_MONTHS).toFixed(2)} currency={currency} />
        {isRTL && <Note text={translateCode('perMonth')} />}
      </View>
    )
  }

  const lenders = lendersFor(price, settings)
  if (!lenders.tamara && !lenders.tabby) return null
  const byTamara = lenders.tamara && tamara.isPrescoreValid
  const byTabby = lenders.tabby && tabby.isPrescoreValid
  // Reserve the row's height while the providers' pre-checks load, so that the sections below don't move.
  if (!byTamara && !byTabby) return <View style={styles.quarter} />
  return (
    <View style={[styles.row, styles.quarter]}>
      {isRTL && <Caption text={translateCode('installment')} />}
      <Amount amount={quarterOf(price).toFixed(2)} currency={currency} />
      <Note text={translate('monthlyWith')} />
      {byTamara && (
        <AppImage
          testID="iconTamara"
          source={byLanguage(Images.tamaraSpp, Images.tamaraSppAr)}
          contentFit="contain"
          style={styles.tamara}
        />
      )}
      {byTabby && (
        <AppImage testID="iconTamara" source={Images.tabbyIcon2} contentFit="contain" style={styles.tabby} />
      )}
    </View>
  )
}

const Caption = ({ text }: { text: string }) => (
  <AppText testID="txtInstallmentsFrom" size={12}>
    {text}
  </AppText>
)

const Amount = ({ amount, currency }: { amount: string; currency: string }) => (
  <AppText testID="txtInstallmentPrice" size={12} weight="semi_bold">
    {`${amount} ${currency}${isRTL ? '' : ` / ${translate('month')}`}`}
  </AppText>
)

const Note = ({ text }: { text: string }) => (
  <AppText testID="txtCurrencyPerMonth" size={12}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: horizontalScale(4) },
  quarter: { minHeight: verticalScale(22) },
  tamara: { width: horizontalScale(52), height: verticalScale(22) },
  tabby: { width: horizontalScale(38), height: verticalScale(14) },
})
