/*
 * Shows how long a product takes to the buyer's city, or asks for a city when there is no estimate
 * to give. The chosen city lives both in state and in storage: it is read when focus changes and
 * written when the picker reports a choice. The estimate is looked up in this product's own rules
 * at each render, so the days kept in storage are not used here.
 */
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

import { cityName, type DeliveryRule, readDeliveryCity, saveDeliveryCity } from './deliveryCity'
import { DeliveryCityPicker } from './DeliveryCityPicker'

/** When a product arrives in the buyer's city. */
export function DeliveryExpectations({ cities }: { cities: DeliveryRule[] }) {
  // The English name, matched against `to` even when the app shows Arabic. It is undefined until
  // the first read ends, so the prompt is drawn first.
  const [chosenCity, setChosenCity] = useState<string>()
  // Another product may take longer to the city that was chosen last, or not be delivered there.
  const rule = cities.find(({ to }) => to === chosenCity)
  const picker = useRef<ModalizeRef>(null)

  // Another screen may have changed it meanwhile.
  const isFocused = useIsFocused()
  // Runs on mount and whenever focus is gained or lost. With nothing kept, the state goes back to
  // undefined.
  useEffect(() => {
    let isCurrent = true
    readDeliveryCity().then((kept) => {
      if (isCurrent) setChosenCity(kept?.cityEn)
    })
    // A read that ends after focus has changed, or after unmounting, must not set the city: a
    // newer read may already have answered.
    return () => {
      isCurrent = false
    }
  }, [isFocused])

  // The state is set before the write, so the row shows the new city at once. If the device did
  // not keep it, the choice is not tracked and the picker stays open.
  async function choose(chosen: DeliveryRule) {
    setChosenCity(chosen.to)
    if (!(await saveDeliveryCity(chosen))) return
    const { expected_delivery_time } = chosen
    mixpanel.track(MixpanelParams.Selected_Delivery_Estimation, { expected_delivery_time })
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
          {rule ? <EstimatedDeliveryDate rule={rule} /> : <SelectCityForEstimateDelivery />}
        </View>
      </PressNativeTouchable>
      <DeliveryCityPicker ref={picker} cities={cities} chosen={rule} onDone={choose} />
    </>
  )
}

/**
 * The range is the rule's days and two more: a rule of 3 reads as 3 to 5 business days.
 */
const EstimatedDeliveryDate = ({ rule }: { rule: DeliveryRule }) => (
  <>
    <AppText testID="txtOrderToday" size={14} weight="medium">
      {translate('deliveryExpectations.orderToday')}
      {'\u00a0'}
      <CityLink testID="txtSelectedCity" text={cityName(rule)} />
    </AppText>
    <AppText testID="txtEstimatedDeliveryTime" size={12} color={PALETTE.grey_500}>
      {translate('deliveryExpectations.estimatedDelivery', {
        from: rule.expected_delivery_time,
        to: rule.expected_delivery_time + 2,
      })}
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

/**
 * Only looks like a link. It has no press handler, as the whole row around it opens the picker.
 */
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
