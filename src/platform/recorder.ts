/** A call to an outside service that this build has no account for. */
type ServiceCall = { service: string; call: string; args: unknown[] }

const KEPT = 500

/** The recorded calls, oldest first. */
export const serviceCalls: ServiceCall[] = []

export function record(service: string, call: string, ...args: unknown[]) {
  serviceCalls.push({ service, call, args })
  if (serviceCalls.length > KEPT) serviceCalls.shift()
}
