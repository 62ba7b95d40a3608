// A .tsx file, since Metro wouldn't find keyboard.web.tsx beside a .ts file.
export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller'
export type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
