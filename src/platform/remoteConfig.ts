import { config } from './config'
import { crash } from './crash'
import { asyncRead, asyncWrite } from './storage'

const KEY = 'remoteConfig'

export type RemoteValues = Record<string, unknown>

/**
 * Fetches the remote configuration, bypassing the HTTP cache. If that fails, the values of the last start are used,
 * and the defaults for those that are missing.
 */
export async function loadRemoteConfig(defaults: RemoteValues): Promise<RemoteValues> {
  try {
    const reply = await fetch(`${config.DEFAULT_URL}remote-config`, { cache: 'no-store' })
    if (!reply.ok) throw new Error(`Remote configuration answered ${reply.status}`)
    const values = (await reply.json()) as RemoteValues
    await asyncWrite(KEY, values)
    return { ...defaults, ...values }
  } catch (error) {
    crash.recordError(error)
    return { ...defaults, ...(await asyncRead<RemoteValues>(KEY, {})) }
  }
}
