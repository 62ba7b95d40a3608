import { Alert } from 'react-native'

export type AlertButton = { text: string; onPress?: () => void; style?: 'cancel' }

/** Without buttons the alert has the platform's single one. Only a cancelable alert closes by a tap beside it. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  { cancelable = false }: { cancelable?: boolean } = {},
) {
  Alert.alert(title, message, buttons, { cancelable })
}
