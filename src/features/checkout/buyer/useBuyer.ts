import { useEffect, useEffectEvent, useState } from 'react'

import {
  type AddressBody,
  requestAddAddress,
  requestChangeAddress,
  requestCompleteRegistration,
  requestDeleteAddress,
  requestUserProfile,
} from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import type { Navigation } from '#/navigation/params'

import { addressBody, useCurrentAddress } from '../shared/address/address'

/** Who buys, and where to: what is on record, under what has been typed since. */
export function useBuyer(navigation: Navigation) {
  const dispatch = useDispatch()
  const user = useUser()
  const saved = useCurrentAddress()
  const [typedName, setName] = useState<string>()
  const [typed, setTyped] = useState<Partial<AddressBody>>({})

  // What an incomplete address has is still of use when the address itself is removed.
  const [lastSaved, setLastSaved] = useState(saved)
  if (saved && saved !== lastSaved) setLastSaved(saved)

  // Whether the server takes the one that was sent or refuses it, the one on record stands from then on.
  const [sent, setSent] = useState<AddressBody>()
  const isSaving = [useParam('addAddressLoading'), useParam('changeAddressLoading')].some(Boolean)

  const userId = user?._id
  useEffect(() => {
    if (userId) dispatch(requestUserProfile())
  }, [dispatch, userId])

  const removeIncomplete = useEffectEvent(() => {
    if (!saved || Object.values(addressBody(saved)).every(Boolean)) return
    dispatch(requestDeleteAddress(saved._id, saved.user_id))
  })
  const savedId = saved?._id
  useEffect(() => removeIncomplete(), [savedId])

  const name = typedName ?? user?.name ?? ''
  const known = isSaving && sent ? sent : addressBody(saved ?? lastSaved)
  const address: AddressBody = { ...known, ...typed }

  function save() {
    dispatch(requestCompleteRegistration(name, undefined, navigation, 'guestRoute'))
    if (saved?.user_id) dispatch(requestChangeAddress(saved, address, navigation, 'guestRoute'))
    else if (userId) dispatch(requestAddAddress(address, navigation, userId, 'guestRoute'))
    setSent(address)
    setTyped({})
  }

  return {
    user,
    /** Whether the server has said which addresses there are. */
    isKnown: Boolean(useParam('address')),
    name,
    setName,
    address,
    changeAddress: (changes: Partial<AddressBody>) => setTyped((earlier) => ({ ...earlier, ...changes })),
    save,
  }
}
