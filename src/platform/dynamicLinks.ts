import { applicationId } from 'expo-application'

import { config } from './config'
import { getInitialURL, onURL } from './linking'

const DOMAINS = [config.BUYER_LINK_DOMAIN, config.SELLER_LINK_DOMAIN]

/** Links of the dynamic-link domains. They arrive like any other link to the app. */
const isDynamicLink = (url: string) => DOMAINS.some((domain) => url.startsWith(`https://${domain}`))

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

/** The product's page on the web site. On a phone with the app it opens there. */
export const productAddress = (productId: string) =>
  `https://${config.WEB_DOMAIN}/product/${encodeURIComponent(productId)}`

/** A link that opens a product in the app where that is installed, and on the web site elsewhere. */
export async function buildProductLink(productId: string) {
  const address = productAddress(productId)
  const app = applicationId ?? '' // a browser has none
  const parameters = new URLSearchParams({
    link: address,
    androidPackage: app,
    androidFallback: address,
    iosBundle: app,
    fallback: address,
  })
  return `https://${config.BUYER_LINK_DOMAIN}/?${parameters}`
}
