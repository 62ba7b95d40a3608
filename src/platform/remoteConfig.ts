/*
 * Loads the values from Firebase where its package is linked, and from the marketplace otherwise.
 * Both ways lay what they find over the defaults and record a failure instead of throwing it, so a
 * caller gets usable values either way. Only the marketplace's values are stored here for a later
 * start.
 */
import { config } from './config'
import { crash } from './crash'
import { inTime } from './inTime'
import { sdk } from './sdk'
import { asyncRead, asyncWrite } from './storage'

const KEY = 'remoteConfig'

export type RemoteValues = Record<string, boolean | string>

/**
 * Fetches the remote configuration, past any cache. If that fails, the values of the last start are used, and the
 * defaults for those that are missing.
 */
export const loadRemoteConfig = (defaults: RemoteValues) =>
  sdk.remoteConfig ? loadFromFirebase(sdk.remoteConfig, defaults) : loadFromMarketplace(defaults)

async function loadFromFirebase(service: NonNullable<typeof sdk.remoteConfig>, defaults: RemoteValues) {
  try {
    const remote = service.getRemoteConfig()
    remote.defaultConfig = defaults
    remote.settings = { ...remote.settings, minimumFetchIntervalMillis: 0 }
    // A failed fetch is recorded and the code goes on, because `getAll` can still give values
    // activated earlier.
    await service.fetchAndActivate(remote).catch(crash.recordError)
    // Remote values carry no kind of their own, so the default decides: a key with a boolean
    // default is read as a boolean, and any other, also one without a default, as text.
    const values = Object.entries(service.getAll(remote)).map(([key, value]) => [
      key,
      typeof defaults[key] === 'boolean' ? value.asBoolean() : value.asString(),
    ])
    return { ...defaults, ...Object.fromEntries(values) }
  } catch (error) {
    crash.recordError(error)
    return defaults
  }
}

async function loadFromMarketplace(defaults: RemoteValues): Promise<RemoteValues> {
  try {
    const values = await inTime(async (signal) => {
      const reply = await fetch(`${config.DEFAULT_URL}remote-config`, { cache: 'no-store', signal })
      // `fetch` resolves for error statuses too. Throwing leads to the stored values below and
      // keeps an error's body from being stored over them.
      if (!reply.ok) throw new Error(`Remote configuration answered ${reply.status}`)
      return (await reply.json()) as RemoteValues
    })
    // `asyncWrite` answers false when it fails and doesn't throw, so the fetched values are
    // returned even if they can't be stored.
    await asyncWrite(KEY, values)
    return { ...defaults, ...values }
  } catch (error) {
    crash.recordError(error)
    return { ...defaults, ...(await asyncRead<RemoteValues>(KEY, {})) }
  }
}
