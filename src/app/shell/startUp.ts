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

/** Restores what the device keeps. Answers nothing when the app restarts to change its direction. */
export async function startUp(): Promise<Launch | undefined> {
  const [isKnownUser, launchURL, mustRestart] = await Promise.all([
    orElse(false, async () => Boolean(await readText('notFirstTimeUser'))),
    orElse(null, takeLaunchURL),
    orElse(false, restoreLanguage),
  ])
  const countryCode = (await readCountryCode()) ?? DEFAULT_REGION
  const store = createAppStore()
  if (mustRestart && (await restartOnce())) return undefined
  return { store, countryCode, isKnownUser, launchURL }
}

/** Puts the app into its language. Says whether it must start anew to be laid out in the right direction. */
async function restoreLanguage() {
  const language: Language = (await ReadLocaleKey()) ?? 'ar'
  const hasRestarted = await ReadRestartedKey()
  const turns = isRTL !== (language === 'ar')
  if (turns) forceDirection(language === 'ar')
  switchLocale(language)
  if (hasRestarted) void WriteRestartedKey(false)
  return turns && !hasRestarted
}

/** Without the mark that it restarted, the app could do so for ever: it is then drawn as it is. */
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
