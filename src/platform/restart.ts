import { reloadAppAsync } from 'expo'

/** Runs the app's scripts again from the entry. */
export const restartApp = () => reloadAppAsync()
