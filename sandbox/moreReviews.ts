/*
 * Turns a fixed table of reviews into records dated back from `now` and appends them in place to
 * the user whose number is SHOP; without such a user nothing is added.
 */
import type * as R from './records'

const DAY = 24 * 3_600_000
const SHOP = '0500000020'

const REVIEWS = [
  {
    by: '0500000012',
    rating: 5,
    daysAgo: 106,
    textEn: 'They set the phone up for my mother before sending it. Very kind.',
    textAr: 'جهزوا الجوال لوالدتي قبل الإرسال، تعامل راقٍ جداً.',
  },
  {
    by: '0500000014',
    rating: 4,
    daysAgo: 121,
    textEn: 'Fair price and the invoice was in the box.',
    textAr: 'السعر مناسب والفاتورة كانت مع الجهاز.',
  },
  {
    by: '0500000016',
    rating: 2.5,
    daysAgo: 137,
    textEn: 'The colour was not the one in the photos, but they took it back without any trouble.',
    textAr: 'اللون مختلف عن الصور، لكنهم استرجعوا الجهاز بدون أي مشكلة.',
  },
  {
    by: '0500000013',
    rating: 4.5,
    daysAgo: 152,
    textEn: 'Works like new after five months.',
    textAr: 'يعمل كأنه جديد بعد خمسة أشهر.',
  },
]

/** The demo's shops have fewer reviews than fill one page. This one gets a second. */
export function addReviews(users: R.User[], now: number) {
  // A number that no user has gives an empty reviewer id, not an error.
  const idOf = (number: string) => users.find(({ mobileNumber }) => mobileNumber === number)?.id ?? ''
  // Ids depend only on the position, `review0` to `review3`, so a second call on the same users
  // would add duplicates.
  const added = REVIEWS.map(({ by, daysAgo, ...review }, index) => ({
    ...review,
    id: `review${index}`,
    orderId: `earlierOrder${index}`,
    reviewerId: idOf(by),
    at: now - daysAgo * DAY,
  }))
  users.find(({ mobileNumber }) => mobileNumber === SHOP)?.reviews.push(...added)
}
