import { reloadAppAsync } from 'expo'

import { rememberLaunchURL } from './linking'

/** Reloads the app's JavaScript. The link that started the app is opened again only with `keepsLink`. */
export async function restartApp({ keepsLink } = { keepsLink: false }) {
  if (!keepsLink) await rememberLaunchURL()
  await reloadAppAsync()
}
