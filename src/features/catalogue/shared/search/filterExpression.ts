import type { Filters, Id } from '#/data/records'
import { isRTL } from '#/platform/direction'

/** Ids come in by links too: whatever else one holds could rewrite the expression. */
const ID = /^[\w-]+$/

const oneOf = (field: string, values: readonly string[] | undefined) =>
  values?.length ? `${field}:[${values.join(',')}]` : ''

/** "1001-2000" as the engine writes it. A single price stays as it is. */
function getPriceRangeFilter({ range }: { range: string }) {
  const [from = '', to] = range.split('-')
  return to ? `${from} .. ${to}` : from
}

/** The filters as the search engine reads them; undefined where no product can match them. */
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
