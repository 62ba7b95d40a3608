/** A browser recognises gestures anywhere, and loads their handlers with the first screen that has one. */
export { View as GestureRoot } from 'react-native'
