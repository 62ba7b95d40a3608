import type { en } from './en'
import { translate } from './translate'

/**
 * Writes a number with its noun: "1 Product", "3 Products". The forms of a text are for one, in Arabic also for two and
 * for 3 to 10, and for every other number.
 */
export function countText(noun: keyof typeof en.counts, count: number) {
  const forms = translate(`counts.${noun}`, { count }).split('|')
  const isFew = count % 100 >= 3 && count % 100 <= 10
  const form = count === 1 || count === 2 ? count - 1 : isFew ? 2 : 3
  return forms[form] ?? forms.at(-1)!
}
