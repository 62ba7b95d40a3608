import type { Feed } from '#/data/records'

export type HomeSection = Feed | 'most_sold' | 'lower_banners' | 'reasons'

/** The marketplace's feeds with two fixed sections among the first of them, and the reasons to buy at the end. */
export function homeSections([first, second, ...others]: Feed[]): HomeSection[] {
  const start = [...(first ? [first] : []), 'most_sold' as const, ...(second ? [second] : [])]
  return [...start, 'lower_banners', ...others, 'reasons']
}
