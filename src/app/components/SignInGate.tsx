import { createContext, type ReactNode, use, useEffect, useRef } from 'react'

import type { ModalizeRef } from '#/design/Modalize'
import { RequiredSignInModal } from '#/design/RequiredSignInModal'
import { navigate, navigationRef } from '#/navigation/navigate'
import type { ReturnRoute } from '#/navigation/params'

type CheckAuth = (routeName: ReturnRoute, onSignIn?: () => void) => void

const CheckAuthContext = createContext<CheckAuth>(() => {})

/** Opens the sheet that asks a guest to sign in, and later takes them to the route that they wanted. */
export const useCheckAuth = () => use(CheckAuthContext)

export function SignInGate({ children }: { children: ReactNode }) {
  const sheet = useRef<ModalizeRef>(null)
  const asked = useRef<Parameters<CheckAuth>>(['noRoute'])

  function checkAuth(...request: Parameters<CheckAuth>) {
    asked.current = request
    sheet.current?.open()
  }

  // Another screen has opened, by a link for example.
  useEffect(() => navigationRef.addListener('state', () => sheet.current?.close()), [])

  function openSignIn() {
    const [routeName, onSignIn] = asked.current
    sheet.current?.close(() => navigate('PhoneNumberScreen', { routeName }))
    onSignIn?.()
  }

  return (
    <CheckAuthContext value={checkAuth}>
      {children}
      <RequiredSignInModal
        modalRef={sheet}
        closeModal={() => sheet.current?.close()}
        openSignIn={openSignIn}
      />
    </CheckAuthContext>
  )
}
