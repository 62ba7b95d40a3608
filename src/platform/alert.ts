import { Alert } from 'react-native'

import { beginInteraction } from './interactions'

export type AlertButton = { text: string; onPress?: () => void; style?: 'cancel' }

/** Without `buttons` the alert has the system's single button. Only a cancelable alert closes on a tap outside. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  { cancelable = false }: { cancelable?: boolean } = {},
) {
  beginInteraction()
  Alert.alert(title, message, buttons, { cancelable })
}
