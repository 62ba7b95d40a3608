import { createContext, type ReactNode, use, useRef } from 'react'

import type { ModalizeRef } from '#/design/Modalize'
import { RequiredSignInModal } from '#/design/RequiredSignInModal'
import { navigate } from '#/navigation/navigate'
import type { ReturnRoute } from '#/navigation/params'
import { crash } from '#/platform/crash'

const CheckAuth = createContext<(routeName: ReturnRoute) => void>(() => {})

/** Opens the sheet that asks a guest to sign in, and later takes them to the route that they wanted. */
export const useCheckAuth = () => use(CheckAuth)

export function SignInGate({ children }: { children: ReactNode }) {
  const sheet = useRef<ModalizeRef>(null)
  const wanted = useRef<ReturnRoute>('noRoute')

  function checkAuth(routeName: ReturnRoute) {
    wanted.current = routeName
    sheet.current?.open()
  }

  function openSignIn() {
    sheet.current?.close()
    navigate('PhoneNumberScreen', { routeName: wanted.current })
    crash.log('Selected_SignedIn_SignedUp_List_Product')
  }

  return (
    <CheckAuth value={checkAuth}>
      {children}
      <RequiredSignInModal
        modalRef={sheet}
        closeModal={() => sheet.current?.close()}
        openSignIn={openSignIn}
      />
    </CheckAuth>
  )
}
