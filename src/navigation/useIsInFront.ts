import { useNavigation } from '@react-navigation/native'

/** Tells after a wait whether this screen still is in front: its user may have left it, or a link opened another. */
export function useIsInFront() {
  const navigation = useNavigation()
  return () => navigation.isFocused()
}
