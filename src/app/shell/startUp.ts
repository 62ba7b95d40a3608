import { DEFAULT_REGION, readCountryCode } from '#/data/country'
import { createAppStore } from '#/data/store'
import { ReadLocaleKey, ReadRestartedKey, switchLocale, WriteRestartedKey } from '#/i18n/locale'
import type { Language } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { forceDirection, isRTL } from '#/platform/direction'
import { takeLaunchURL } from '#/platform/linking'
import { restartApp } from '#/platform/restart'
import { readText } from '#/platform/storage'

export type Launch = {
  store: ReturnType<typeof createAppStore>
  countryCode: string
  /** False on a first run, which begins with the welcome screens. */
  isKnownUser: boolean
  /** The link that started the app. */
  launchURL: string | null
}

/** Restores the stored state. Resolves with undefined when the app restarts to change its direction. */
export async function startUp(): Promise<Launch | undefined> {
  const [isKnownUser, launchURL, needsRestart] = await Promise.all([
    orElse(false, async () => Boolean(await readText('notFirstTimeUser'))),
    orElse(null, takeLaunchURL),
    orElse(false, restoreLanguage),
  ])
  const countryCode = (await readCountryCode()) ?? DEFAULT_REGION
  const store = createAppStore()
  if (needsRestart && (await restartOnce())) return undefined
  return { store, countryCode, isKnownUser, launchURL }
}

/** Loads the stored language. Returns whether the layout direction needs a restart. */
async function restoreLanguage() {
  const language: Language = (await ReadLocaleKey()) ?? 'ar'
  const hasRestarted = await ReadRestartedKey()
  const isMismatched = isRTL !== (language === 'ar')
  if (isMismatched) forceDirection(language === 'ar')
  switchLocale(language)
  if (hasRestarted) void WriteRestartedKey(false)
  return isMismatched && !hasRestarted
}

/** Restarts only if that can be stored, since the app could otherwise restart for ever. */
const restartOnce = () =>
  orElse(false, async () => {
    if (!(await WriteRestartedKey(true))) return false
    await restartApp({ keepsLink: true })
    return true
  })

async function orElse<T>(fallback: T, read: () => Promise<T>) {
  try {
    return await read()
  } catch (error) {
    crash.recordError(error)
    return fallback
  }
}
