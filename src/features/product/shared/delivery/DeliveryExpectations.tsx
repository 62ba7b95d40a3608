import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import type { ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'

import {
  cityName,
  type DeliveryCity,
  type DeliveryRule,
  readDeliveryCity,
  saveDeliveryCity,
} from './deliveryCity'
import { DeliveryCityPicker } from './DeliveryCityPicker'

/** When a product arrives in the buyer's city. */
export function DeliveryExpectations({ cities }: { cities: DeliveryRule[] }) {
  const [city, setCity] = useState<DeliveryCity | null>(null)
  const picker = useRef<ModalizeRef>(null)

  // Another screen may have changed it meanwhile.
  const isFocused = useIsFocused()
  useEffect(() => {
    let isCurrent = true
    readDeliveryCity().then((kept) => {
      if (isCurrent) setCity(kept)
    })
    return () => {
      isCurrent = false
    }
  }, [isFocused])

  async function choose(chosen: DeliveryCity) {
    setCity(chosen)
    if (!(await saveDeliveryCity(chosen))) return
    mixpanel.track(MixpanelParams.Selected_Delivery_Estimation, { expected_delivery_time: chosen.days })
    picker.current?.close()
  }

  return (
    <>
      <PressNativeTouchable onPress={() => picker.current?.open()} style={styles.row}>
        <AppImage
          testID="iconDelivery"
          source={Images.estimatedDelivery}
          contentFit="contain"
          style={styles.icon}
        />
        <View style={styles.texts}>
          {city ? <EstimatedDeliveryDate city={city} /> : <SelectCityForEstimateDelivery />}
        </View>
      </PressNativeTouchable>
      <DeliveryCityPicker ref={picker} cities={cities} city={city} onDone={choose} />
    </>
  )
}

const EstimatedDeliveryDate = ({ city }: { city: DeliveryCity }) => (
  <>
    <AppText testID="txtOrderToday" size={14} weight="medium">
      {translate('deliveryExpectations.orderToday')}
      {'\u00a0'}
      <CityLink testID="txtSelectedCity" text={cityName(city)} />
    </AppText>
    <AppText testID="txtEstimatedDeliveryTime" size={12} color={PALETTE.grey_500}>
      {translate('deliveryExpectations.estimatedDelivery', { from: city.days, to: city.days + 2 })}
    </AppText>
  </>
)

const SelectCityForEstimateDelivery = () => (
  <>
    <AppText testID="txtEstimatedDelivery" size={14} weight="medium">
      {translate('deliveryExpectations.estimateDelivery')}
      {'\u00a0'}
      <CityLink testID="txtSelectYourCity" text={translate('deliveryExpectations.selectCity')} />
    </AppText>
    <AppText testID="txtGetEstimatedDelivery" size={12} color={PALETTE.grey_500}>
      {translate('deliveryExpectations.getEstimDelivery')}
    </AppText>
  </>
)

const CityLink = ({ testID, text }: { testID: string; text: string }) => (
  <AppText testID={testID} color={PALETTE.BRAND_COLOR}>
    {text}
    {'\u00a0'}
    <AppIcon name={ICONS.arrowDown} size={normalizeFontSize(10)} color={PALETTE.BRAND_COLOR} />
  </AppText>
)

const ICON = horizontalScale(28)

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    marginHorizontal: horizontalScale(16),
    marginVertical: verticalScale(8),
  },
  icon: { width: ICON, height: ICON },
  texts: { flex: 1 },
})
