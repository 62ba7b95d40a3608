import type { EventProperties } from './analytics'
import { record } from './recorder'

export type Channel = 'push' | 'sms' | 'whatsapp'

/** Customer engagement: campaigns by push, text message and WhatsApp. */
export const engagement = {
  login: (userId: string) => record('engagement', 'login', userId),
  logout: () => record('engagement', 'logout'),
  setFirstName: (name: string) => record('engagement', 'setFirstName', name),
  setPhone: (phone: string) => record('engagement', 'setPhone', phone),
  setOptIn: (channel: Channel, optIn: boolean) => record('engagement', 'setOptIn', channel, optIn),
  track: (event: string, attributes: EventProperties) => record('engagement', 'track', event, attributes),
}
