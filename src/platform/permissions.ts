import { Linking } from 'react-native'

type Access = 'granted' | 'refused'

type Permission = { granted: boolean }

/** Asks the user, unless they have given access. Who has refused for good isn't shown the question again. */
export async function askFor(
  read: () => Promise<Permission>,
  request: () => Promise<Permission>,
): Promise<Access> {
  // Not by `canAskAgain`: on Android it stays false for who has changed a refusal to "Ask every time" in the settings.
  const isGranted = (await read()).granted || (await request()).granted
  return isGranted ? 'granted' : 'refused'
}

/** The app's own page in the system's settings. */
export const openAppSettings = () => Linking.openSettings()
