import { Platform } from 'react-native'

/** An Android emulator reaches the machine that it runs on under an address of its own. */
const HOST = Platform.OS === 'android' ? '10.0.2.2' : 'localhost'

export function localServer(given?: string) {
  return given || `http://${HOST}:4400/`
}
