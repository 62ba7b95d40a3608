/*
 * Turns an inspection reply into a report with passed and failed counts per section, checking its
 * shape before defaults are filled in.
 */
import { completeInspectionReport } from '#/data/defaults'
import type { CountedInspections, InspectionReport } from '#/data/records'

/** Counts each section's checks. Undefined for a reply that is no report. */
export function countInspections(reply: Partial<InspectionReport>): CountedInspections | undefined {
  // An empty `inspections` list passes and gives a report without sections, while a missing list
  // is rejected.
  if (!reply.inspections?.every((section) => Array.isArray(section?.checks))) return undefined
  const { createdAt, inspections } = completeInspectionReport(reply)
  return {
    date: createdAt,
    details: inspections.map((section) => {
      const passedInspections = section.checks.filter(({ status }) => status).length
      return { ...section, passedInspections, failedInspections: section.checks.length - passedInspections }
    }),
  }
}
