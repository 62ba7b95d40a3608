import AsyncStorage from '@react-native-async-storage/async-storage'
import { waitFor } from '@testing-library/react-native'

import type { Navigation } from '#/navigation/params'

import { startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import { requestCompleteRegistration } from '../actions'
import { readUser } from '../storedUser'

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000017')
  stage = openStage('Home', 'AccountVerified')
})

test('a registration inside the checkout takes the name and stays there', async () => {
  const register = (name: string) =>
    stage.dispatch(requestCompleteRegistration(name, undefined, {} as Navigation, 'guestRoute'))
  register('Omar Saleh')
  await waitFor(() => expect(stage.params().user).toMatchObject({ name: 'Omar Saleh' }))
  expect(await readUser()).toMatchObject({ name: 'Omar Saleh' })
  expect(stage.route()?.name).toBe('Home')
})
