import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import type { AddressBody } from '#/data/actions'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { isAddressComplete } from '#/features/checkout/shared/address/address'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { AddressModal } from './AddressModal'

type Props = {
  address: AddressBody
  /** Whether the server has said which one it is. */
  isKnown: boolean
  isSaving: boolean
  onSave: (address: AddressBody) => Promise<boolean>
}

/** Where the order goes to, and the way to change it. */
export function AddressSection({ address, isKnown, isSaving, onSave }: Props) {
  const [isOpen, setOpen] = useState(false)
  const { street, district, city, postal_code } = address
  return (
    <SectionCard testID="sectionDeliveryAddress">
      <View style={styles.row}>
        <Image source={Images.locationPin} style={styles.pin} />
        <View style={styles.texts}>
          <AppText accessibilityRole="header" weight="semi_bold">
            {translate('deliveryAddress')}
          </AppText>
          <AppText testID="txtAddressStreet" size={13} color={PALETTE.grey_500}>
            {joined(postal_code, street)}
          </AppText>
          <AppText testID="txtAddressCity" size={13} color={PALETTE.grey_500}>
            {joined(district, city)}
          </AppText>
          {isKnown && !isAddressComplete(address) && (
            <AppText testID="txtAddressError" accessibilityRole="alert" size={13} color={RED_INK}>
              {translate('errMessageAddreessInputs')}
            </AppText>
          )}
        </View>
        <PressNativeTouchable testID="btnChangeAddress" onPress={() => setOpen(true)} style={styles.button}>
          <AppText size={13} weight="medium" color={PALETTE.BRAND_COLOR}>
            {translate('changeuAddress')}
          </AppText>
        </PressNativeTouchable>
      </View>
      <AddressModal
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        address={address}
        isSaving={isSaving}
        onSubmitAddress={onSave}
      />
    </SectionCard>
  )
}

const joined = (...parts: string[]) => parts.filter(Boolean).join(byLanguage(', ', '، '))

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(10) },
  pin: { width: 22, height: 22 },
  texts: { flex: 1, gap: verticalScale(2) },
  button: { minHeight: 44, justifyContent: 'center', marginVertical: verticalScale(-8) },
})
