import type { ISODate } from '#/data/records'

const HOUR = 3_600_000
const MINUTE = 60_000

/** What a bid still has until it expires. Days count as hours; afterwards all three are 0. */
export function timeLeft(expiresAt: ISODate | undefined, now = Date.now()) {
  const left = Math.max(0, endOf(expiresAt) - now) || 0
  return {
    hours: Math.floor(left / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: Math.floor((left % MINUTE) / 1000),
  }
}

/** A time that can't be read never expires. */
export const isBidExpired = (expiresAt: ISODate | undefined, now = Date.now()) => now > endOf(expiresAt)

const endOf = (expiresAt = '') => Date.parse(expiresAt)
