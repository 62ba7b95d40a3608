import { useNavigation } from '@react-navigation/native'

import { type AddressBody, requestAddAddress, requestChangeAddress } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import type { Navigation } from '#/navigation/params'

import { useCurrentAddress } from './address'

/** The address that the user's next order goes to. */
export function useAddress() {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  const userId = useUser()?._id
  const saved = useCurrentAddress()

  /** Answers whether the server has taken it. If not, the user is told. */
  const save = (address: AddressBody) =>
    new Promise<boolean>((resolve) => {
      const answers = [() => resolve(true), () => resolve(false)] as const
      if (saved) dispatch(requestChangeAddress(saved, address, navigation, 'guestRoute', ...answers))
      else if (userId) dispatch(requestAddAddress(address, navigation, userId, 'guestRoute', ...answers))
      else resolve(false)
    })

  return {
    saved,
    /** Whether the server has said which addresses there are. */
    isKnown: useParam('address')?.responseData !== undefined,
    /** A deletion counts too: it would take what is saved meanwhile with it. */
    isSaving: [
      useParam('addAddressLoading'),
      useParam('changeAddressLoading'),
      useParam('deleteAddressLoading'),
    ].some(Boolean),
    save,
  }
}
