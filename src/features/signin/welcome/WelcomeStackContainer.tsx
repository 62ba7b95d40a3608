import { createNativeStackNavigator } from '@react-navigation/native-stack'

import type { WelcomeParams } from '#/navigation/params'

import { OnBoardingScreen } from './OnBoardingScreen'
import { WelcomeScreen } from './WelcomeScreen'

const Stack = createNativeStackNavigator<WelcomeParams>()

/** What a first run shows before the home of the app. */
export function WelcomeStackContainer() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
      <Stack.Screen name="OnBoardingScreen" component={OnBoardingScreen} />
      <Stack.Screen name="WelcomeScreen" component={WelcomeScreen} />
    </Stack.Navigator>
  )
}
