import { useEffect, useState } from 'react'

import { putAPI } from '#/data/http'
import { readPreferences } from '#/data/preferences'
import { V2 } from '#/data/url'
import { crash } from '#/platform/crash'
import { asyncRead, asyncWrite } from '#/platform/storage'

type Flag = 'skip_pre_listing' | 'skip_post_listing'

/** The server keeps the flag for the account, the device a copy under the same name. */
async function markAsSeen(flag: Flag) {
  try {
    await putAPI(`${V2}user/preferences`, { [flag]: true })
    const { preferences } = await readPreferences()
    await asyncWrite(flag, preferences[flag])
  } catch (error) {
    crash.recordError(error)
  }
}

/** Whether the seller has been through a walkthrough before, and the way to remember that they have. */
export function useWalkthroughPreference(flag: Flag) {
  const [isSeen, setSeen] = useState(false)
  useEffect(() => {
    void asyncRead(flag, false).then((kept) => setSeen(kept === true))
  }, [flag])

  return {
    isSeen,
    remember() {
      if (!isSeen) void markAsSeen(flag)
    },
  }
}
