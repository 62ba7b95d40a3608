/** One call to an outside service that has no account on this build: its service, operation and arguments. */
export type ServiceCall = { service: string; call: string; args: unknown[] }

const KEPT = 500

/** What the app told its outside services, oldest first. */
export const serviceCalls: ServiceCall[] = []

export function record(service: string, call: string, ...args: unknown[]) {
  serviceCalls.push({ service, call, args })
  if (serviceCalls.length > KEPT) serviceCalls.shift()
}
