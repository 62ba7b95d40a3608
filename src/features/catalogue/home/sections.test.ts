import type { Feed } from '#/data/records'

import { homeSections } from './sections'

test.each([
  { feeds: '', sections: 'most_sold lower_banners' },
  { feeds: 'a', sections: 'a most_sold lower_banners' },
  { feeds: 'a b', sections: 'a most_sold b lower_banners' },
  { feeds: 'a b c d', sections: 'a most_sold b lower_banners c d' },
])('the feeds "$feeds" give "$sections"', ({ feeds, sections }) => {
  const records = feeds.split(' ').filter(Boolean) as unknown as Feed[]
  expect(homeSections(records).join(' ')).toBe(sections)
})
