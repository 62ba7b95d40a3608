import type { Feed } from '#/data/records'

export type HomeSection = Feed | 'most_sold' | 'lower_banners'

/** The marketplace's feeds, with the two fixed sections inserted near the top. */
export function homeSections([first, second, ...others]: Feed[]): HomeSection[] {
  return [...(first ? [first] : []), 'most_sold', ...(second ? [second] : []), 'lower_banners', ...others]
}
