import dayjs from 'dayjs'

import { asyncRead, asyncWrite } from '#/platform/storage'
import { notifyAppLocaleChange } from '#/platform/supportChat'

import { type Language, loadTexts } from './translate'

import './dates'

const LOCALE = 'selectedLocale'
const RESTARTED = 'restartedKey'

const isLanguage = (value: unknown): value is Language => value === 'ar' || value === 'en'

/** The language chosen by the user, null before the first choice. */
export async function ReadLocaleKey(): Promise<Language | null> {
  const kept = await asyncRead<unknown>(LOCALE, null)
  return isLanguage(kept) ? kept : null
}

/** Like `WriteRestartedKey`, resolves to whether the value was stored. */
export const writeSelectedLocale = (locale: Language) => asyncWrite(LOCALE, locale)

/** Whether the last launch restarted the app by itself, which must not happen twice in a row. */
export const ReadRestartedKey = async () => (await asyncRead<unknown>(RESTARTED, false)) === true

export const WriteRestartedKey = (restarted: boolean) => asyncWrite(RESTARTED, restarted)

/** Switches texts and dates. The caller sets the direction and restarts the app. */
export function switchLocale(locale: Language) {
  loadTexts(locale)
  dayjs.locale(locale)
  notifyAppLocaleChange()
}
