import dayjs from 'dayjs'

import 'dayjs/locale/ar'

import { asyncRead, asyncWrite } from '#/platform/storage'
import { notifyAppLocaleChange } from '#/platform/supportChat'

import { type Language, loadTexts } from './translate'

const LOCALE = 'selectedLocale'
const RESTARTED = 'restartedKey'

const isLanguage = (value: unknown): value is Language => value === 'ar' || value === 'en'

/** The language that the user picked, null before the first pick. */
export async function ReadLocaleKey(): Promise<Language | null> {
  const kept = await asyncRead<unknown>(LOCALE, null)
  return isLanguage(kept) ? kept : null
}

/** Says, like `WriteRestartedKey`, whether the device kept the value. */
export const writeSelectedLocale = (locale: Language) => asyncWrite(LOCALE, locale)

/** Whether the last start ended in an automatic restart, which must not happen twice in a row. */
export const ReadRestartedKey = async () => (await asyncRead<unknown>(RESTARTED, false)) === true

export const WriteRestartedKey = (restarted: boolean) => asyncWrite(RESTARTED, restarted)

/** Puts texts and dates into the language. Direction and restart are the caller's. */
export function switchLocale(locale: Language) {
  loadTexts(locale)
  dayjs.locale(locale)
  notifyAppLocaleChange()
}
