import type { AnsweredQuestion } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

/** How the answers say that a warranty has run out, or never was. */
const NONE_LEFT = ['no', 'لا يوجد']

/** The warranty that the seller declared, or nothing without one that still holds. */
export function getWarrantyData(answers: AnsweredQuestion[] = []) {
  const getValues = (key: string) => {
    const choice = answers.find(({ question_key }) => question_key === key)?.choices[0]
    return choice && { icon: choice.icon, warrantyName: byLanguage(choice.option_en, choice.option_ar) }
  }
  const warranty = getValues('Warranty')
  const interval = getValues('WarrantyInterval')?.warrantyName ?? ''
  if (!warranty?.icon || NONE_LEFT.some((words) => interval.includes(words))) return undefined
  return { ...warranty, interval }
}
