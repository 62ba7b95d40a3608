/*
 * Registers an app with a single text on a single screen, inside the same kind of store, query
 * client and navigation providers that a full app would have. The benchmark takes its start time
 * and bundle size as the baseline, and waits for the testID 'content' to be drawn.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { configureStore } from '@reduxjs/toolkit'
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { registerRootComponent } from 'expo'
import { Text } from 'react-native'
import { Provider } from 'react-redux'

const Stack = createNativeStackNavigator()
const store = configureStore({ reducer: (state: object = {}) => state })
const queries = new QueryClient()

const Home = () => <Text testID="content">Content</Text>

/** The smallest app with this stack. */
const Empty = () => (
  <Provider store={store}>
    <QueryClientProvider client={queries}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={Home} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
)

registerRootComponent(Empty)
