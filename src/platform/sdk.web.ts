import type { sdk as phones } from './sdk'

/** The outside services have no part in the browser. */
export const sdk: Partial<typeof phones> = {}
