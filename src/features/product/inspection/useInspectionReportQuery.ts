import { useQuery } from '@tanstack/react-query'

import { getAPI, resultOf } from '#/data/http'
import type { Id, InspectionReport } from '#/data/records'
import { DM } from '#/data/url'

import { countInspections } from './inspections'

/** The report on a car. */
export function useInspectionReportQuery(productId: Id, enabled: boolean) {
  const { data, isLoading, isLoadingError, refetch } = useQuery({
    queryKey: ['Product Inspection Report for', productId],
    queryFn: () =>
      resultOf(
        getAPI<InspectionReport>(`${DM}product/settings/${encodeURIComponent(productId)}`),
        countInspections,
      ),
    enabled,
  })
  return {
    /** A car that nobody has inspected has a report without sections, dated today. */
    inspectionReport: data?.details.length ? data : undefined,
    inspectionReportLoading: isLoading,
    /** Set when the report couldn't be read. */
    readInspectionAgain: isLoadingError ? refetch : undefined,
  }
}
