import type { CountedInspections } from '#/data/records'
import { horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'

/** Sizes of the full report, in whole units, so that the list can jump to a section that isn't drawn yet. */
export const TITLE_HEIGHT = Math.ceil(normalizeFontSize(22.4))
export const TITLE_GAP = Math.ceil(verticalScale(15))
export const MARK = Math.ceil(horizontalScale(21))
export const ROW_HEIGHT = Math.ceil(verticalScale(32)) + MARK
export const SECTION_GAP = Math.ceil(verticalScale(39))

type Sections = ArrayLike<Pick<CountedInspections['details'][number], 'checks'>>

/** Where a section of the full report stands in its list, without the padding above the first. */
export function sectionLayout(sections: Sections, index: number) {
  const lengths = Array.from(
    sections,
    ({ checks }) => TITLE_GAP + TITLE_HEIGHT + checks.length * ROW_HEIGHT + SECTION_GAP,
  )
  const offset = lengths.slice(0, index).reduce((sum, length) => sum + length, 0)
  return { index, offset, length: lengths[index] ?? 0 }
}
