import { useEffect } from 'react'

import { requestUserProfile, successGetAddress } from '#/data/actions'
import { type Addresses, readAddresses } from '#/data/profile'
import { useDispatch } from '#/data/store'
import { useUser } from '#/data/user'
import { showError } from '#/design/showError'
import { addressBody } from '#/features/checkout/shared/address/address'
import { useAddress } from '#/features/checkout/shared/address/useAddress'
import { translate } from '#/i18n/translate'
import type { PaymentParams } from '#/navigation/params'
import { useIsInFront } from '#/navigation/useIsInFront'
import { showAlert } from '#/platform/alert'

/** Where the order goes to. */
export function useDeliveryAddress({ userAdress }: PaymentParams) {
  const dispatch = useDispatch()
  const user = useUser()
  const { saved, isKnown, isSaving, save } = useAddress()
  const isInFront = useIsInFront()
  const address = addressBody(isKnown ? saved : userAdress)

  useEffect(() => void dispatch(requestUserProfile()), [dispatch])

  /** Answers whether the address just read is still the one on the screen, and tells the buyer if not. */
  function confirm(latest: Addresses | undefined) {
    const held = latest && addressBody(latest.responseData.at(-1))
    if (JSON.stringify(held) === JSON.stringify(address)) return true
    if (!isInFront()) return undefined
    if (!latest) showError()
    else {
      dispatch(successGetAddress(latest))
      showAlert(translate('addressChangedTitle'), translate('addressChanged'), [{ text: translate('ok') }])
    }
    return false
  }

  return {
    address,
    /** The purchase names it. */
    addressId: saved?._id || user?.address?.address_id || ('null' as const),
    isKnown,
    isSaving,
    save,
    readLatest: async () => user && readAddresses(user._id).catch(() => undefined),
    confirm,
  }
}
