import { useEffect } from 'react'

import { requestUserProfile } from '#/data/actions'
import { useDispatch } from '#/data/store'
import { useUser } from '#/data/user'
import { addressBody } from '#/features/checkout/shared/address/address'
import { useAddress } from '#/features/checkout/shared/address/useAddress'
import type { PaymentParams } from '#/navigation/params'

/** Where the order goes to. */
export function useDeliveryAddress({ userAdress }: PaymentParams) {
  const dispatch = useDispatch()
  const user = useUser()
  const { saved, isKnown, isSaving, save } = useAddress()

  useEffect(() => void dispatch(requestUserProfile()), [dispatch])

  return {
    address: addressBody(isKnown ? saved : userAdress),
    /** The purchase names it. */
    addressId: saved?._id ?? user?.address?.address_id ?? ('null' as const),
    isKnown,
    isSaving,
    save,
  }
}
