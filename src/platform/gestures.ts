/** Gestures work only inside this view. It wraps the app, and the content of each modal window. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
