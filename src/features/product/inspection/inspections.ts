import type { CountedInspections, InspectionReport } from '#/data/records'

/** Counts each section's checks. Undefined for a reply that is no report. */
export function countInspections(reply: Partial<InspectionReport>): CountedInspections | undefined {
  const { createdAt = '', inspections } = reply
  if (!inspections?.every(({ checks }) => Array.isArray(checks))) return undefined
  return {
    date: createdAt,
    details: inspections.map((section) => {
      const passedInspections = section.checks.filter(({ status }) => status).length
      return { ...section, passedInspections, failedInspections: section.checks.length - passedInspections }
    }),
  }
}
