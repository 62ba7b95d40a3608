import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture'

import { crash } from './crash'
import { platformName } from './device'
import { quietly } from './quietly'

const isIphone = platformName === 'ios'

/** Keeps card data out of the task switcher until the returned function is called. Android refuses screenshots too. */
export function hideFromTaskSwitcher() {
  void quietly(
    isIphone ? () => enableAppSwitcherProtectionAsync(1) : preventScreenCaptureAsync,
    crash.recordError,
  )
  return () =>
    void quietly(isIphone ? disableAppSwitcherProtectionAsync : allowScreenCaptureAsync, crash.recordError)
}
