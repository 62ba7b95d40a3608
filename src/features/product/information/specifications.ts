import { CATEGORIES_LIST } from '#/constants/tables'
import { byLanguage } from '#/i18n/byLanguage'

import type { Answers } from './answers'
import { mapApiResponse } from '../shared/mapApiResponse'

const { MOBILES, TABLETS, LAPTOPS, SMART_WATCHES, HEAD_PHONES } = CATEGORIES_LIST
const WITH_BATTERY: (string | undefined)[] = [MOBILES, TABLETS, LAPTOPS, SMART_WATCHES, HEAD_PHONES]

/** The battery's health as the seller gave it, empty where there is none to show. */
export function getBatteryHealth(answers: Answers, categoryName?: string) {
  if (!WITH_BATTERY.includes(categoryName)) return ''
  const battery = answers?.responseData?.find(({ question_key }) => question_key.toLowerCase() === 'battery')
  const choice = battery?.choices[0]
  const value = choice && byLanguage(choice.option_en, choice.option_ar)
  if (!value) return ''
  return categoryName === HEAD_PHONES || value.includes('%') ? value : `${value} %`
}

const DEALER_WARRANTY = ['هل ضمان الوكيل مستمر؟', 'Is dealer warranty valid?']
const SERVICE_RECORD = ['هل سجل الصيانة موجود؟', 'Is the service record available?']

/** What the seller of a car said of its papers; undefined where nothing was said. */
export function getCarPapers(answers: Answers) {
  const rows = mapApiResponse(answers)
  const isConfirmed = (questions: string[]) => {
    const answer = rows.find(({ question }) => questions.includes(question))?.answer
    return answer ? answer.toLowerCase() === 'yes' || answer === 'نعم' : undefined
  }
  return { hasDealerWarranty: isConfirmed(DEALER_WARRANTY), hasServiceRecord: isConfirmed(SERVICE_RECORD) }
}
