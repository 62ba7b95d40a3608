import type { Preferences } from '#/data/records'

const ALERTS = ['is_cancellation_alert', 'is_new_badge_alert'] as const

export type Alert = (typeof ALERTS)[number]

/** The alerts that the seller hasn't seen yet. */
export const dueAlerts = (preferences?: Preferences) => ALERTS.filter((alert) => preferences?.[alert])
