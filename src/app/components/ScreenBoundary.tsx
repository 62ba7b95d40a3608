import { useIsFocused } from '@react-navigation/native'
import { useQueryClient } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { ErrorBoundary } from 'react-error-boundary'
import { SafeAreaProvider } from 'react-native-safe-area-context'

import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { CustomToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { goBack, navigationRef } from '#/navigation/navigate'
import { crash } from '#/platform/crash'

type Props = { onRetry: () => void; onBack?: () => void }

/** What stands in place of something that failed to render. */
export const ScreenError = ({ onRetry, onBack }: Props) => (
  <Screen testID="screenError" isFixed header={onBack && <HeaderWithBack onBackPressHandler={onBack} />}>
    <ListEmptyComponent
      message={translate('somethingWentWrong')}
      buttonTitle={translate('tryAgain')}
      onPress={onRetry}
    />
  </Screen>
)

/** For `screenLayout` of a navigator: keeps a render error within its screen. */
export function withBoundary({ children, options }: LayoutProps) {
  const screen = <ScreenBoundary>{children}</ScreenBoundary>
  if (!('presentation' in options)) return screen
  // A modal screen that begins below the status bar has other insets than the window.
  return (
    <SafeAreaProvider>
      {screen}
      <ModalToast />
    </SafeAreaProvider>
  )
}

type LayoutProps = { children: ReactNode; options: object }

/** iOS shows modal screens above the app's own toast. */
const ModalToast = () => useIsFocused() && <CustomToast />

function ScreenBoundary({ children }: { children: ReactNode }) {
  const queries = useQueryClient()
  return (
    <ErrorBoundary
      onError={crash.recordError}
      // What only this screen has read may be the cause, so another try reads it again.
      onReset={() => queries.removeQueries({ type: 'inactive' })}
      fallbackRender={({ resetErrorBoundary }) => (
        <ScreenError
          onRetry={resetErrorBoundary}
          onBack={navigationRef.canGoBack() ? () => goBack() : undefined}
        />
      )}
    >
      {children}
    </ErrorBoundary>
  )
}
