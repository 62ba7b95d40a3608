import { config } from './config'
import { getInitialURL, onURL } from './linking'

/** Links of the dynamic-link domain. The system delivers them as it does any link to the app. */
const isDynamicLink = (url: string) => url.startsWith(`https://${config.SELLER_LINK_DOMAIN}`)

export function onDynamicLink(listener: (url: string) => void) {
  return onURL((url) => {
    if (isDynamicLink(url)) listener(url)
  })
}

/** The dynamic link that started the app. */
export async function launchDynamicLink(): Promise<string | null> {
  const url = await getInitialURL()
  return url && isDynamicLink(url) ? url : null
}
