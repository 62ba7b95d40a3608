import { currentDateToDays } from '#/app/helpers/dates'
import type { ISODate } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

/** "1 Day 14 Hour ago"; empty within the first half hour. */
export function timeSinceSale(sellDate: ISODate) {
  const hours = Math.round(currentDateToDays(sellDate).days * 24)
  if (!(hours > 0)) return ''

  const days = Math.floor(hours / 24)
  const parts = [
    days > 0 && `${days} ${translate('day')}`,
    hours % 24 > 0 && `${hours % 24} ${translate('hours')}`,
  ].filter(Boolean)
  const ago = translate('ago')
  return byLanguage([...parts, ago], [ago, ...parts]).join(' ')
}
