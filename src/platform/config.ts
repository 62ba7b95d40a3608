import Constants from 'expo-constants'

import type buildKeys from './buildKeys.json'
import { LOCAL_SERVER } from './localServer'
import { serverAddress } from './serverAddress'

type BuildKey = keyof typeof buildKeys

const given = (Constants.expoConfig?.extra ?? {}) as Partial<Record<BuildKey, string>>

const server = given.LOCAL_SERVER ? serverAddress(given.LOCAL_SERVER) : LOCAL_SERVER
const { protocol, hostname, port } = new URL(server)

const local = {
  BASE_URL: `${server}api-v1/api/v1/`,
  BASE_URL_V2: `${server}api-v2/rest/api/v1/`,
  BASE_URL_DM: `${server}dm/`,
  DEFAULT_URL: server,
  IMAGE_CDN: `${server}img/`,
  CONTENT_HOST: server,
  TYPESENSE_PROTOCOL: protocol.replace(':', ''),
  TYPESENSE_HOST: hostname,
  TYPESENSE_PORT: port || (protocol === 'https:' ? '443' : '80'),
  TYPESENSE_API_KEY: 'local',
  FALLBACK_INDEX: 'products_sa',
  WEB_DOMAIN: 'velmo.example',
  COURIER_SITE: 'https://courier.example/',
  COURIER_LABELS: server,
  BUYER_LINK_DOMAIN: 'buyers.velmo.example',
  SELLER_LINK_DOMAIN: 'sellers.velmo.example',
  // Pages that say what would open. The chat's address has a query, as the real one does.
  APP_STORE_LINK: `${server}outside/store`,
  PLAY_STORE_LINK: `${server}outside/store`,
  VELMO_WHATSAPP: `${server}outside/chat?phone=966500000000`,
  WHATS_APPSTORE_URL: `${server}outside/messenger`,
  WHATS_GOOGLEPLAY_URL: `${server}outside/messenger`,
  NOT_FOUND_DEVICE_URL: `${server}outside/device`,
}

type Config = Readonly<Partial<Record<BuildKey, string>> & Record<keyof typeof local, string>>

const set = Object.fromEntries(Object.entries(given).filter(([, value]) => value))

/** The build-time configuration. Keys that a build doesn't set point at the local marketplace. */
export const config: Config = { ...local, ...set }

/** Under this scheme a page on the web leads back to the app on an iPhone. */
export const RETURN_SCHEME = `com.${config.WEB_DOMAIN}.payments`

export const isProduction = config.ENVIRONMENT?.toLowerCase() === 'production'
