/** Gestures need no root view in a browser, so gesture-handler loads with the first screen that uses it. */
export { View as GestureRoot } from 'react-native'
