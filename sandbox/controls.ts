import { BACK_OFFICE } from './backOffice'
import { codesOf } from './codes'
import { isoDate, numberOf, Refusal, textOf, type Base, type Call, type Handler } from './http'
import { pushTo } from './notify'
import { endTokens } from './sessions'

type Fault = {
  /** Part of the addresses that it strikes, such as "user/preferences". */
  path: string
  method?: string
  /** How many requests it strikes; all when absent. */
  times?: number
  /** Milliseconds before the answer. */
  delay?: number
  /** Answers with this HTTP status, and with `body` if there is one. */
  status?: number
  body?: unknown
  /** The connection breaks without an answer, "afterwards" only once the request has done its work. */
  noReply?: boolean | 'afterwards'
}

export function createFaults() {
  let faults: Fault[] = []
  return {
    add: (fault: Fault) => void faults.push(fault),
    clear: () => void (faults = []),
    /** The answer that a fault puts in place of the real one, if any. */
    async strike({ url, method }: Request, work: () => Promise<void>): Promise<Response | undefined> {
      if (url.includes('/controls/')) return undefined
      const fault = faults.find(
        (f) => decodeURI(url).includes(f.path) && (!f.method || f.method === method) && f.times !== 0,
      )
      if (!fault) return undefined
      if (fault.times) fault.times--
      if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay))
      if (fault.noReply === 'afterwards') await work()
      if (fault.noReply) throw new BrokenConnection()
      if (!fault.status) return undefined
      const body = fault.body ?? { code: fault.status, statusCode: fault.status, message: 'Fault' }
      return Response.json(body, { status: fault.status })
    },
  }
}

/** What `fetch` itself throws when nobody answers. */
export class BrokenConnection extends TypeError {
  constructor() {
    super('Network request failed')
  }
}

type Hands = {
  faults: ReturnType<typeof createFaults>
  advance: (milliseconds: number) => void
  reset: () => void
}

/**
 * Hands on the running marketplace for tests and demonstrations. All are `POST /controls/<name>` with a JSON
 * body; `GET /controls/push` is what a device without a push service asks.
 */
export function addControls(root: Base, { faults, advance, reset }: Hands) {
  const controls: Record<string, Handler> = {
    ...BACK_OFFICE,
    reset: () => void reset(),
    /** `{ to }` sets the clock to a date, `{ minutes }` moves it on. */
    clock({ state, body }) {
      const to = Date.parse(textOf(body.to))
      advance(Number.isNaN(to) ? (numberOf(body.minutes) || 0) * 60_000 : to - state.now())
      return { now: isoDate(state.now()) }
    },
    fault({ body }) {
      if (!textOf(body.path)) throw new Refusal('A fault needs a path.')
      faults.add(body as Fault)
    },
    'clear-faults': () => void faults.clear(),
    /** `{ name, value, country? }`: a setting of the app, "SA" unless said. Apps read it with their next settings. */
    setting({ state, body }) {
      const settings = state.settings[body.country === 'AE' ? 'AE' : 'SA']
      const name = textOf(body.name)
      const setting = settings.find((entry) => entry.name === name)
      if (!setting) throw new Refusal(`Choose one of: ${settings.map((entry) => entry.name).join(', ')}.`)
      if (!['string', 'number', 'boolean'].includes(typeof body.value))
        throw new Refusal('A setting is a text, a number, true or false.')
      setting.value = body.value as typeof setting.value
      return setting
    },
    /** `{ mobileNumber, minutes?, limit? }`: makes its code older; true or false: always or never too many codes. */
    codes({ state, body }) {
      const codes = codesOf(state, textOf(body.mobileNumber))
      if (codes.valid) codes.valid.since -= (numberOf(body.minutes) || 0) * 60_000
      if (typeof body.limit === 'boolean') codes.limit = body.limit
    },
    /** `{ mobileNumber, token? }`: ends the sessions of a person; with `token` only the access tokens, which can be renewed. */
    session({ state, body }) {
      const user = state.users.find((u) => u.mobileNumber === textOf(body.mobileNumber))
      if (!user) throw new Refusal('Nobody has this number.')
      endTokens(state, user, { isSession: !body.token })
    },
    /** `{ mobileNumber?, title, body, type, id }`: to one user's devices or to all. */
    push({ state, body }) {
      const user = state.users.find((u) => u.mobileNumber === textOf(body.mobileNumber))
      return pushTo(state, user?.id ?? null, {
        notification: { title: textOf(body.title), body: textOf(body.body) },
        data: { type: textOf(body.type), id: textOf(body.id) },
      })
    },
  }
  for (const [name, control] of Object.entries(controls)) root.post(`controls/${name}`, control)
  root.get('controls/push', waitingPushes)
}

/** Messages after the number `after` for the device with the push token `token`; for all devices without one. */
function waitingPushes({ state, query }: Call) {
  const after = numberOf(query('after')) || 0
  const token = query('token')
  const owner = state.pushTokens.get(token)
  return state.pushes.filter(
    ({ id, userId }) => id > after && (userId === null || !token || userId === owner),
  )
}
