import { useEffect, useState } from 'react'

import {
  type AddressBody,
  requestCompleteRegistration,
  requestDeleteAddress,
  requestUserProfile,
} from '#/data/actions'
import { useDispatch } from '#/data/store'
import { useUser } from '#/data/user'
import { showError } from '#/design/showError'
import type { Navigation } from '#/navigation/params'

import { addressBody, useIncompleteAddress } from '../shared/address/address'
import { useAddress } from '../shared/address/useAddress'

/** Who buys, and where to: what is on record, under what has been typed since. */
export function useBuyer(navigation: Navigation) {
  const dispatch = useDispatch()
  const user = useUser()
  const { saved, isKnown, isSaving, ...record } = useAddress()
  const [typedName, setName] = useState<string>()
  const [typed, setTyped] = useState<AddressBody>()

  // What an incomplete address has is still of use when the address itself is removed.
  const [lastSaved, setLastSaved] = useState(saved)
  if (saved && saved !== lastSaved) setLastSaved(saved)

  const userId = user?._id
  useEffect(() => {
    if (userId) dispatch(requestUserProfile())
  }, [dispatch, userId])

  useIncompleteAddress(saved, ({ _id, user_id }) => dispatch(requestDeleteAddress(_id, user_id)))

  const name = typedName ?? user?.name ?? ''
  // From the first change on the whole form is the buyer's: a saved address that comes late isn't mixed into it.
  const address = typed ?? addressBody(saved ?? lastSaved)

  /** Answers whether the name was taken. If not, a buyer who had none is told. */
  const register = () =>
    new Promise<boolean>((resolve) => {
      const fail = (reason?: string) => {
        if (!user?.name) showError(reason)
        resolve(false)
      }
      dispatch(
        requestCompleteRegistration(name, undefined, navigation, 'guestRoute', () => resolve(true), fail),
      )
    })

  /** Answers whether there is somebody to deliver to, and an address. */
  async function save() {
    const isNamed = register()
    const isSaved = await record.save(address)
    if (isSaved) setTyped(undefined)
    return isSaved && (Boolean(user?.name) || isNamed)
  }

  return {
    user,
    isKnown,
    isSaving,
    name,
    setName,
    address,
    changeAddress: (changes: Partial<AddressBody>) =>
      setTyped((earlier = address) => ({ ...earlier, ...changes })),
    save,
  }
}
