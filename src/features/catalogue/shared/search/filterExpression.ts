import type { Filters, Id } from '#/data/records'
import { isRTL } from '#/platform/direction'

/** Ids also come from links, where other characters could change the expression. */
const ID = /^[\w-]+$/

const oneOf = (field: string, values: readonly string[] | undefined) =>
  values?.length ? `${field}:[${values.join(',')}]` : ''

/** "1001-2000" becomes "1001 .. 2000". A single price is returned as it is. */
function getPriceRangeFilter({ range }: { range: string }) {
  const [from = '', to] = range.split('-')
  return to ? `${from} .. ${to}` : from
}

/** The `filter_by` expression of the search engine, or undefined if no product can match. */
export function filterExpression(filters: Filters): string | undefined {
  const { deviceTypes = [], brands = [], models = [], grades, priceRanges, tags, attributes } = filters
  if (![deviceTypes, brands, models].flat().every(isId)) return undefined

  return [
    oneOf('categoryId', deviceTypes),
    oneOf('brandId', brands),
    oneOf('modelId', models),
    oneOf(isRTL ? 'condition.nameAr' : 'condition.name', grades),
    oneOf(
      'sellPrice',
      priceRanges?.map((range) => getPriceRangeFilter({ range })),
    ),
    tags?.length && 'tags:velmoChoice',
    attributes,
  ]
    .filter(Boolean)
    .join('&&')
}

const isId = (id: Id) => ID.test(id)
