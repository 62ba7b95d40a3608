/*
 * Shows the history as three parts that fold, each with a header and a list that is mounted only
 * while its part is open. The queries belong to the screen and are handed down, so a list gets
 * what has already been read when its part opens.
 */
import { useState } from 'react'

import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { PALETTE } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

import { BidHistory, OrderHistory } from './lists'
import { SectionHeader } from './SectionHeader'
import { type HistorySection, toggledSection } from './sections'
import { useOrderQuery } from './useOrderQuery'
import { useProfileGate } from './useProfileGate'

/** The user's history: what was bought, what was sold, and how bids ended. */
export function MyOrdersScreen() {
  const { bought, sold, bids } = useOrderQuery()
  const [open, setOpen] = useState({ bought: false, sold: false, bids: false })
  // The bids aren't counted, so neither the loader nor the gate waits for them.
  const isLoading = bought.isLoading || sold.isLoading
  useProfileGate(!isLoading)

  // Header and list read the same flag, so the arrow can't disagree with what is shown below it.
  const headerOf = (section: HistorySection) => ({
    section,
    isOpen: open[section],
    // A press can change more than its own part. With bought and bids open, pressing sold closes
    // bought and leaves the bids open, while pressing bids closes everything.
    onPress: () => setOpen(toggledSection(open, section)),
  })

  return (
    <>
      <Screen
        testID="screenMyOrders"
        isFixed
        background={PALETTE.GREY_100}
        header={<HeaderWithBack title={translate('myOrders')} onBackPressHandler={() => goBack()} />}
      >
        <SectionHeader {...headerOf('bought')} />
        {open.bought && <OrderHistory query={bought} type="bought" />}
        <SectionHeader {...headerOf('sold')} />
        {open.sold && <OrderHistory query={sold} type="sold" />}
        <SectionHeader {...headerOf('bids')} />
        {open.bids && <BidHistory query={bids} />}
      </Screen>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}
