import { reloadAppAsync } from 'expo'

import { rememberLaunchURL } from './linking'

/** Runs the app's scripts again from the entry, without the link that started them unless `keepsLink`. */
export async function restartApp({ keepsLink } = { keepsLink: false }) {
  if (!keepsLink) await rememberLaunchURL()
  await reloadAppAsync()
}
