import { translate } from '#/i18n/translate'

export const LONGEST_NAME = 16
const SHORTEST_NAME = 5

/** Why an order can't be made out to a name. */
export function nameProblem(name: string) {
  const { length } = name.trim()
  if (!length) return `${translate('nameNotEmpty')}\n`
  return length < SHORTEST_NAME ? translate('validateMsgSetProfileName') : undefined
}
