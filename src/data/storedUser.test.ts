import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'

import { knownUser, readUser, removeUser, saveUser, updateUser, type UserData } from './storedUser'

const USER = { _id: 'u', name: 'Sara', accessToken: 'access', refreshToken: 'refresh' } as UserData

beforeEach(removeUser)
afterEach(() => jest.restoreAllMocks())

const onDisk = async () => JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()))

test('the tokens are kept apart from the record, also those of an older version', async () => {
  await saveUser(USER)
  expect(await readUser()).toMatchObject(USER)
  expect(await onDisk()).not.toMatch(/access|refresh/)

  await AsyncStorage.setItem(
    'USER',
    JSON.stringify({ ...USER, accessToken: undefined, token: 'older-access' }),
  )
  expect(await readUser()).toMatchObject({ _id: 'u', token: 'older-access' })
  expect(await onDisk()).not.toMatch(/access|refresh/)
  expect(await readUser()).toMatchObject({ _id: 'u', token: 'older-access' })
})

test('a record without its tokens, as from a backup, is nobody', async () => {
  await saveUser(USER)
  await SecureStore.deleteItemAsync('tokens')
  expect(await readUser()).toBeNull()
})

test('changes made at once all count, and none brings back who has signed out', async () => {
  await saveUser(USER)
  await Promise.all([updateUser({ name: 'Sara Ahmed' }), updateUser({ accessToken: 'next' })])
  expect(await readUser()).toMatchObject({ name: 'Sara Ahmed', accessToken: 'next', refreshToken: 'refresh' })

  const [, isKept] = await Promise.all([removeUser(), updateUser({ accessToken: 'late' })])
  expect(isKept).toBe(false)
  expect(await readUser()).toBeNull()
})

test('a device that cannot keep the tokens says so, and keeps the earlier ones', async () => {
  await saveUser(USER)
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(new Error('No space'))
  expect(await updateUser({ accessToken: 'next' })).toBe(false)
  expect(await readUser()).toMatchObject({ accessToken: 'access' })
})

test('a device that cannot take over the tokens of an older version leaves its user signed in', async () => {
  const updated = { ...USER, _id: 'updated' }
  await AsyncStorage.setItem('USER', JSON.stringify(updated))
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(new Error('No space'))
  expect(await readUser()).toEqual(updated)
  expect(knownUser()).toEqual({ _id: 'updated', name: 'Sara' })
})
