/*
 * Plays several starts of the app by repeated calls, while the system keeps giving the same link.
 */
import { Linking } from 'react-native'

import { rememberLaunchURL, takeLaunchURL } from './linking'

test('a restart does not follow the link again that started the app, the next start does', async () => {
  const link = 'https://velmo.example/spp/42'
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link)
  expect(await takeLaunchURL()).toBe(link)

  // The mark serves for one start: the first call removes it and gets null, the second gets the
  // link.
  await rememberLaunchURL()
  expect(await takeLaunchURL()).toBeNull()
  expect(await takeLaunchURL()).toBe(link)
})
