/** Gestures are recognised within it: it stands around the app, and in every window above. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
