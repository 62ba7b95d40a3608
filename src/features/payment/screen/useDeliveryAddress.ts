import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { type AddressBody, requestAddAddress, requestChangeAddress, requestUserProfile } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { addressBody, useCurrentAddress } from '#/features/checkout/shared/address/address'
import type { Navigation, PaymentParams } from '#/navigation/params'

/** Where the order goes to. A new address counts once the server has taken it; refused, the old one stands again. */
export function useDeliveryAddress({ userAdress }: PaymentParams) {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  const user = useUser()
  const current = useCurrentAddress()
  const isKnown = useParam('address')?.responseData !== undefined
  const isAdding = useParam('addAddressLoading')
  const isChanging = useParam('changeAddressLoading')
  // The order summary has begun to save the one that it sends along.
  const [sent, setSent] = useState(userAdress)

  useEffect(() => void dispatch(requestUserProfile()), [dispatch])

  function save(address: AddressBody) {
    setSent(address)
    if (current) dispatch(requestChangeAddress(current, address, navigation, 'guestRoute'))
    else if (user) dispatch(requestAddAddress(address, navigation, user._id, 'guestRoute'))
  }

  const isSaving = Boolean(isAdding || isChanging)
  return {
    address: addressBody(isSaving || !isKnown ? sent : current),
    /** The purchase names it. */
    addressId: current?._id ?? user?.address?.address_id ?? ('null' as const),
    isSaving,
    save,
  }
}
