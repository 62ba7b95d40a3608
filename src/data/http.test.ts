import { Alert } from 'react-native'

import { en } from '#/i18n/en'
import { loadTexts } from '#/i18n/translate'
import * as push from '#/platform/push'
import { serviceCalls } from '#/platform/recorder'
import { removeKey, writeText } from '#/platform/storage'

import { readCountryCode, saveCountryCode } from './country'
import {
  createFormDataWithImages,
  deleteAPI,
  getAPI,
  type Outcome,
  outcomeOf,
  postAPI,
  putAPI,
  resultOf,
  retryRead,
} from './http'

const URL = 'https://server/thing'
const calls = { GET: getAPI, POST: postAPI, PUT: putAPI, DELETE: deleteAPI }
type Method = keyof typeof calls

let sent: Request[] = []
let answer: () => Response
const json =
  (body: unknown, status = 200) =>
  () =>
    Response.json(body, { status })

beforeEach(async () => {
  sent = []
  answer = json({ code: 200 })
  serviceCalls.length = 0
  jest.spyOn(global, 'fetch').mockImplementation(async (url, init) => {
    sent.push(new Request(url as string, init))
    return answer()
  })
  jest.spyOn(push, 'readPushToken').mockResolvedValue('push-1')
  await removeKey('USER')
  await removeKey('countryCode')
  loadTexts('en')
})
afterEach(() => jest.restoreAllMocks())

async function headersOf(method: Method, headers?: Record<string, string>) {
  await calls[method](URL, undefined, headers)
  return Object.fromEntries(sent.at(-1)!.headers)
}

const everywhere = { token: 'access', 'client-id': 'mobile-android', 'x-velmo-country': 'AE' }

test.each<[Method, object, string[]]>([
  ['GET', { lang: 'en', 'fcm-token': 'push-1' }, ['content-type']],
  ['POST', { lang: 'en', 'content-type': 'application/json' }, ['fcm-token']],
  ['PUT', { 'content-type': 'application/json' }, ['lang', 'fcm-token']],
  ['DELETE', {}, ['content-type', 'lang', 'fcm-token']],
])('%s names the app, the user and the country', async (method, own, absent) => {
  await writeText('USER', JSON.stringify({ accessToken: 'access', token: 'older' }))
  await saveCountryCode('ae')

  const headers = await headersOf(method)
  expect(headers).toMatchObject({ ...everywhere, ...own })
  expect(headers).toHaveProperty('app-version')
  for (const name of absent) expect(headers).not.toHaveProperty(name)
})

test('the headers follow what the device holds at each call', async () => {
  const guest = await headersOf('POST')
  expect(guest.token).toBe('')
  expect(guest).not.toHaveProperty('x-velmo-country')

  await writeText('USER', JSON.stringify({ accessToken: '', token: 'older' }))
  await saveCountryCode('sa')
  expect(await headersOf('POST')).toMatchObject({ token: 'older', 'x-velmo-country': 'SA' })

  const given = { token: 'refresh', 'X-Velmo-Country': 'XX' }
  expect(await headersOf('POST', given)).toMatchObject({ token: 'refresh', 'x-velmo-country': 'SA' })
})

test('unreadable records on the device count as absent', async () => {
  await writeText('USER', '{"accessToken":')
  await writeText('countryCode', 'ae')
  expect(await readCountryCode()).toBeNull()
  expect((await headersOf('GET')).token).toBe('')
})

test('a push service that does not answer holds up no read', async () => {
  jest.spyOn(push, 'readPushToken').mockReturnValue(new Promise(() => {}))
  expect((await headersOf('GET'))['fcm-token']).toBe('')
})

test('every JSON body of the marketplace is an answer, whatever the status', async () => {
  for (const call of Object.values(calls)) {
    for (const status of [200, 400, 401, 429, 500]) {
      answer = json({ code: 7 }, status)
      expect(await call(URL)).toEqual({ code: 7 })
      answer = json({ status: 'fail' }, status)
      expect(await call(URL)).toMatchObject({ status: 'fail' })
    }
    // Without a code, an ended session is all that is refused. Other errors come from a gateway, which decides on nothing.
    for (const [status, statusCode] of [[200], [401, 401], [429, 500], [502, 500]]) {
      answer = json({ error: 'x' }, status)
      expect(await call(URL)).toEqual({ error: 'x', statusCode })
    }
  }
  // Who has viewed no product yet, for example, gets an empty list of them.
  answer = json([])
  expect(await getAPI(URL)).toEqual([])
})

const noNetwork = () => {
  throw new TypeError('Network request failed')
}
const text = (status: number) => () => new Response('<html>', { status })

test.each<[string, () => Response, number]>([
  ['no response', noNetwork, 0],
  ['a page in place of JSON', text(200), 200],
  ['a limit without a body', text(429), 429],
  ['null', json(null), 200],
  ['an empty text', json('', 502), 502],
  ["a gateway's empty record", json({}, 403), 403],
  ['an outdated version', json({ fine: true }, 426), 426],
])('%s fails the call', async (_, response, code) => {
  const cancel = (...[, , buttons]: Parameters<typeof Alert.alert>) => buttons!.at(-1)!.onPress!()
  jest.spyOn(Alert, 'alert').mockImplementation(cancel)
  answer = response
  const message = 'Server not responding!'
  await expect(getAPI(URL)).rejects.toMatchObject({
    message: expect.stringMatching(/^GET request error: ./),
    code,
  })
  await expect(postAPI(URL)).rejects.toMatchObject({ message, code })
  await expect(putAPI(URL)).rejects.toMatchObject({ message, code: undefined })
  await expect(deleteAPI(URL)).rejects.toMatchObject({
    message: expect.stringMatching(/^delete request error\. ./),
    code: undefined,
  })
  expect(serviceCalls.filter(({ call }) => call === 'recordError')).toHaveLength(4)
})

test.each([
  ['a request', 30_000, undefined],
  ['an upload', 180_000, { 'content-type': 'multipart/form-data' }],
])('%s is given up after %d ms, and not repeated', async (_, limit, headers) => {
  jest.useFakeTimers()
  jest.spyOn(global, 'fetch').mockReturnValue(new Promise(() => {}))
  const failed = jest.fn()
  postAPI(URL, new FormData(), headers).catch(failed)
  await jest.advanceTimersByTimeAsync(limit - 1)
  expect(failed).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(2)
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ code: 0 }))
  expect(retryRead(0, failed.mock.calls[0][0])).toBe(false)
  jest.useRealTimers()
})

test('a query repeats a read without an answer three times, and a refused one never', async () => {
  answer = noNetwork
  const unanswered = await getAPI(URL).catch((error) => error)
  answer = json({ code: 400, message: 'Not for you' }, 400)
  const refused = await resultOf(getAPI(URL)).catch((error) => error)
  expect([0, 2, 3].map((failures) => retryRead(failures, unanswered))).toEqual([true, true, false])
  expect(retryRead(0, refused)).toBe(false)
})

test.each<[object, Outcome]>([
  [{ code: 200, message: 'OK', id: 'x' }, 'success'],
  [{ status: 'success', code: 200, responseData: { id: 'x' }, id: 'x' }, 'success'],
  [{ id: 'x' }, 'success'],
  [{ code: 200, message: 'OK' }, 'noAnswer'],
  [{ code: 400, message: 'Not paid.', id: 'x' }, 'refusal'],
  [{ status: 'fail', code: 400, message: 'Too low.' }, 'refusal'],
  [{ status: 'fail', message: 'A sale is running.' }, 'refusal'],
  [{ statusCode: 404, message: 'No such bid.' }, 'refusal'],
  [{ code: 400 }, 'refusal'],
  [{ status: 'success', code: 200, message: 'OK', responseData: { code: 400 }, id: 'x' }, 'refusal'],
  [{ code: 502, message: 'Bad gateway' }, 'noAnswer'],
  [{ status: 'fail', code: 500, message: 'Oh no', id: 'x' }, 'noAnswer'],
  [{ statusCode: 503, message: 'Later', id: 'x' }, 'noAnswer'],
  [{ message: 'Endpoint request timed out' }, 'noAnswer'],
  [{ status: 404, error: 'Not Found' }, 'noAnswer'],
])('%j is a %s', async (reply, outcome) => {
  const idOf = (body: { id?: string }) => body.id
  expect(outcomeOf(reply, idOf)).toBe(outcome)
  const read = resultOf(Promise.resolve(reply), idOf)
  if (outcome === 'success') expect(await read).toBe('x')
  else {
    const { message = en.refusedForNow } = reply as { message?: string }
    await expect(read).rejects.toMatchObject({ reason: outcome === 'refusal' ? message : undefined })
  }
})

test.each<[object, Outcome]>([
  [{ code: 200, message: 'OK' }, 'success'],
  [{ status: 'success' }, 'success'],
  [{}, 'success'],
  [{ message: 'Bad gateway' }, 'noAnswer'],
])('%j in answer to a write is a %s', (reply, outcome) => {
  expect(outcomeOf(reply)).toBe(outcome)
})

test('overlapping calls report their own status', async () => {
  const answers = [noNetwork, text(500)]
  answer = () => answers.shift()!()
  const codeOf = () => getAPI(URL).catch((error) => error.code)
  expect(await Promise.all([codeOf(), codeOf()])).toEqual([0, 500])
})

test('an outdated version is sent to the store by one alert at a time, and can go on without', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  answer = json({}, 426)
  const fail = () => putAPI(URL).catch(() => {})
  await Promise.all([fail(), fail()])
  expect(alert).toHaveBeenCalledTimes(1)
  const [title, message, buttons, options] = alert.mock.calls[0]!
  expect([title, message]).toEqual([
    'Update Available',
    'This version of the app is outdated. Please update app from Google Play Store.',
  ])
  expect(buttons?.map(({ text }) => text)).toEqual(['Update Now', 'Cancel'])
  expect(options).toMatchObject({ cancelable: false })

  buttons![1]!.onPress!()
  await fail()
  expect(alert).toHaveBeenCalledTimes(2)
  expect(retryRead(0, await getAPI(URL).catch((error) => error))).toBe(false)
})

test('a form goes out with its boundary, files first, values as text', async () => {
  const photos = ['a', 'b'].map((name) => ({
    uri: `data:image/png;base64,${btoa(name)}`,
    mime: 'image/png',
    name: `${name}.png`,
  }))
  const form = await createFormDataWithImages(photos, 'photo', { days: 14, isNew: true, note: '' })
  await postAPI(URL, form, { 'content-type': 'multipart/form-data' })
  expect(sent[0]!.headers.get('content-type')).toMatch(/^multipart\/form-data; boundary=/)

  const part = /name="(\w+)"(?:; filename="(.+?)"\r\nContent-Type: (.+?))?\r\n\r\n(.*?)\r\n/g
  expect([...(await sent[0]!.text()).matchAll(part)].map(([, ...found]) => found)).toEqual([
    ['photo', 'a.png', 'image/png', 'a'],
    ['photo', 'b.png', 'image/png', 'b'],
    ['days', undefined, undefined, '14'],
    ['isNew', undefined, undefined, 'true'],
    ['note', undefined, undefined, ''],
  ])
})
