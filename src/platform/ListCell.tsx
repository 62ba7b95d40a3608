import type { FlashListProps } from '@shopify/flash-list'

/** Phones use FlashList's own cells. Only the browser needs another. */
export const ListCell: FlashListProps<unknown>['CellRendererComponent'] = undefined
