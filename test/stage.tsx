/*
 * Renders a small app around a new store: English texts are loaded first, then a stack of the
 * given routes is drawn with the toast beside it. The shared `navigationRef` is attached to this
 * container, so code outside React can move between these routes.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'

import { createAppStore } from '#/data/store'
import { CustomToast } from '#/design/toast'
import { loadTexts } from '#/i18n/translate'
import { navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'

const Stack = createNativeStackNavigator<RootParams>()
const Empty = () => null

type Place = keyof RootParams | [name: keyof RootParams, screen: ComponentType]

/** What the store's workers reach: the toast, and the given routes, the first one open. Most need only empty screens. */
export function openStage(...routes: Place[]) {
  loadTexts('en')
  const store = createAppStore()
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          {routes.map((place) => {
            // Flattening one level makes both forms a list: 'Home' becomes ['Home'] and gets
            // `Empty`, while ['Home', Home] stays a pair.
            const [name, screen = Empty] = [place].flat() as [keyof RootParams, ComponentType?]
            return <Stack.Screen key={name} name={name} component={screen} />
          })}
        </Stack.Navigator>
      </NavigationContainer>
      <CustomToast />
    </Provider>,
  )
  return {
    dispatch: store.dispatch,
    // Read at each call, so a test sees the current state, not that of the start.
    params: () => store.getState().params,
    route: () => navigationRef.getCurrentRoute(),
  }
}
