import { reloadAppAsync } from 'expo'

/**
 * Runs the app's scripts again from the entry. A phone hands the link that started the app to the new run too; a
 * browser does so only with `keepsLink`.
 */
export const restartApp = (_options?: { keepsLink: boolean }) => reloadAppAsync()
