import type { FlashListProps } from '@shopify/flash-list'

/** What holds a row of a long list. A phone lays out and paints on threads of its own: the list's own will do. */
export const ListCell: FlashListProps<unknown>['CellRendererComponent'] = undefined
