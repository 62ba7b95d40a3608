import { ActiveListingCard } from './ActiveListingCard'
import { useActiveListings } from './useActiveListings'

/** Shown to sellers at the top of the home screen. */
export function OnboardingActiveListing({ headerHeight }: { headerHeight: number }) {
  const listings = useActiveListings()
  return listings.count > 0 && <ActiveListingCard {...listings} headerHeight={headerHeight} />
}
