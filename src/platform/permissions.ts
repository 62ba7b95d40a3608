import { Linking } from 'react-native'

type Access = 'granted' | 'refused'

type Permission = { granted: boolean; canAskAgain: boolean }

/** Asks the user when they can still be asked. */
export async function askFor(
  read: () => Promise<Permission>,
  request: () => Promise<Permission>,
): Promise<Access> {
  const held = await read()
  const answer = held.granted || !held.canAskAgain ? held : await request()
  return answer.granted ? 'granted' : 'refused'
}

/** The app's own page in the system's settings. */
export const openAppSettings = () => Linking.openSettings()
