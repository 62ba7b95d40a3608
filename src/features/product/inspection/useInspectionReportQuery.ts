import { useQuery } from '@tanstack/react-query'

import { getAPI, resultOf } from '#/data/http'
import type { CountedInspections, Id, InspectionReport } from '#/data/records'
import { DM } from '#/data/url'

import { countInspections } from './inspections'

/** The report on a car, whether it is being read, and how to read it again when that has failed. */
export function useInspectionReportQuery(
  productId: Id,
  enabled: boolean,
): [CountedInspections | undefined, boolean, (() => unknown) | undefined] {
  const { data, isLoading, isLoadingError, refetch } = useQuery({
    queryKey: ['Product Inspection Report for', productId],
    queryFn: () =>
      resultOf(
        getAPI<InspectionReport>(`${DM}product/settings/${encodeURIComponent(productId)}`),
        countInspections,
      ),
    enabled,
  })
  // A car that nobody has inspected has a report without sections, dated today.
  return [data?.details.length ? data : undefined, isLoading, isLoadingError ? refetch : undefined]
}
