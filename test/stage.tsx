import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render } from '@testing-library/react-native'

import { createAppStore } from '#/data/store'
import { CustomToast } from '#/design/toast'
import { loadTexts } from '#/i18n/translate'
import { navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'

const Stack = createNativeStackNavigator<RootParams>()
const Empty = () => null

/** What the store's workers reach: the toast, and the given routes with empty screens, the first one open. */
export function openStage(...routes: (keyof RootParams)[]) {
  loadTexts('en')
  const store = createAppStore()
  render(
    <>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          {routes.map((name) => (
            <Stack.Screen key={name} name={name} component={Empty} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <CustomToast />
    </>,
  )
  return {
    dispatch: store.dispatch,
    params: () => store.getState().params,
    route: () => navigationRef.getCurrentRoute(),
  }
}
