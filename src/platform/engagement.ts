/*
 * Turns each call into one or more records under a single service name, each with the name of an
 * action and its values, and hands them to the recorder. No user or state is kept here.
 */
import type { EventProperties } from './analytics'
import { record } from './recorder'

/** Customer engagement: campaigns by push, text message and WhatsApp. */
const SERVICE = 'engagement'

type ContactAttributes = {
  name: string
  phone: string
  pushOptIn: boolean
  smsOptIn: boolean
  whatsappOptIn: boolean
}

/** Assigns later events to this user. */
export const setUserId = (userId: string) => record(SERVICE, 'login', userId)

/**
 * The three opt-ins share one action and differ by channel: who wants text messages alone gives
 * push false, sms true, whatsapp false.
 */
export function setSystemAttributes(attributes: ContactAttributes) {
  record(SERVICE, 'setFirstName', attributes.name)
  record(SERVICE, 'setPhone', attributes.phone)
  record(SERVICE, 'setOptIn', 'push', attributes.pushOptIn)
  record(SERVICE, 'setOptIn', 'sms', attributes.smsOptIn)
  record(SERVICE, 'setOptIn', 'whatsapp', attributes.whatsappOptIn)
}

export const setUserLogout = () => record(SERVICE, 'logout')

export const trackEvent = (event: string, attributes: EventProperties) =>
  record(SERVICE, 'track', event, attributes)
