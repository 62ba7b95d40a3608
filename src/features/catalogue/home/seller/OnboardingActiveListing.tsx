import { ActiveListingCard } from './ActiveListingCard'
import { useActiveListings } from './useActiveListings'

/** Stands at the head of the home screen of those who sell. */
export function OnboardingActiveListing() {
  const listings = useActiveListings()
  return listings.count > 0 && <ActiveListingCard {...listings} />
}
