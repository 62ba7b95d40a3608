/*
 * Runs startUp on a pretend phone whose direction and restart count live in one shared object,
 * with AsyncStorage holding the stored values. The tests set up phone and storage, then call open,
 * which starts the app again after each restart until a launch comes back. The results show how
 * many restarts a start takes and what it falls back to when storage fails.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'

import { asyncRead, asyncWrite } from '#/platform/storage'

import { startUp } from './startUp'

/** A phone applies a forced direction at the next start. */
const mockPhone: { isRTL: boolean; forced: boolean; turns: boolean; restarts: number } =
  jest.requireMock('#/platform/direction').phone

jest.mock('#/platform/direction', () => {
  const phone = { isRTL: false, forced: false, turns: true, restarts: 0 }
  return {
    phone,
    forceDirection: (rtl: boolean) => (phone.forced = rtl),
    // A getter lets each read see the phone's present direction; a plain value would stay as it
    // was when the mock was made.
    get isRTL() {
      return phone.isRTL
    },
  }
})
jest.mock('#/platform/restart', () => ({
  async restartApp() {
    mockPhone.restarts++
    // With `turns` off the restart leaves the direction alone, so the next start meets the same
    // mismatch.
    if (mockPhone.turns) mockPhone.isRTL = mockPhone.forced
  },
}))

/** Starts the app, and repeats that after each restart that it asks for. */
async function open() {
  mockPhone.restarts = 0
  for (;;) {
    const launch = await startUp()
    if (launch) return { ...launch, restarts: mockPhone.restarts }
    if (mockPhone.restarts > 5) throw new Error('The app restarts for ever.')
  }
}

beforeEach(async () => {
  await AsyncStorage.clear()
  Object.assign(mockPhone, { isRTL: false, forced: false, turns: true })
})

// With nothing stored the language is 'ar', so a left-to-right phone is forced and restarted once,
// and its second start matches.
test.each([
  { stored: null, isRTL: false, restarts: 1 },
  { stored: 'ar', isRTL: true, restarts: 0 },
  { stored: 'en', isRTL: true, restarts: 1 },
  { stored: 'en', isRTL: false, restarts: 0 },
])(
  'the language $stored, laid out with isRTL $isRTL, takes $restarts restarts',
  async ({ stored, isRTL, restarts }) => {
    if (stored) await asyncWrite('selectedLocale', stored)
    mockPhone.isRTL = isRTL

    expect(await open()).toMatchObject({ restarts, countryCode: 'sa', isKnownUser: false })
    expect(mockPhone.isRTL).toBe(stored !== 'en')
    expect(await asyncRead('restartedKey', false)).toBe(false)
  },
)

test('a phone that keeps its direction gets the app after one restart, each time', async () => {
  // The second start finds the mark, settles for the wrong direction and clears the mark, so the
  // next open restarts once again.
  mockPhone.turns = false
  expect((await open()).restarts).toBe(1)
  expect((await open()).restarts).toBe(1)
})

test('without room for the mark of a restart the app is drawn as it is', async () => {
  // The mark cannot be written, so restartOnce yields false and startUp goes on to return its
  // launch.
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('disk full'))
  expect((await open()).restarts).toBe(0)
})

test('the store stands even when nothing can be read', async () => {
  await asyncWrite('notFirstTimeUser', true)
  await asyncWrite('countryCode', 'ae')
  // Right-to-left suits the default 'ar', so no restart comes between the start and its result.
  mockPhone.isRTL = true
  expect(await open()).toMatchObject({ isKnownUser: true, countryCode: 'ae' })

  const READS = 5
  for (let read = 0; read < READS; read++) {
    jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('no storage'))
  }
  const { store, ...launch } = await open()
  expect(launch).toMatchObject({ isKnownUser: false, countryCode: 'sa' })
  expect(store.getState().params.selling).toEqual({})
})
