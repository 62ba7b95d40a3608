/*
 * Lays the seller's details and the tabs over the list of the chosen tab, and lets that list's
 * scrolling move the details away. One query result feeds the details, the retry notice, the
 * loader and the lists. The head is positioned absolutely, so the lists leave room for it by
 * padding and report their scrolling through `frame`. Only the chosen tab is mounted.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { HeaderWithBack } from '#/design/HeaderWithBack'
import { horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { CollapsingView, useCollapsingView } from '#/platform/collapsingView'

import { AboutSeller } from './AboutSeller'
import { ActiveListings } from './ActiveListings'
import { SellerInfo } from './SellerInfo'
import { SellerReviews } from './SellerReviews'
import { SellerTabs, TABS_HEIGHT, type SellerTab } from './SellerTabs'
import { useMerchantSellerQuery } from '../useMerchantSellerQuery'

/**
 * The info block, the collapsing hook and the lists' padding all use this height; with different
 * values rows would start under the head or leave a gap.
 */
const INFO_HEIGHT = verticalScale(260)

/** A seller as buyers see them. The details scroll away, the tabs below them stay. */
export function SellerProfile({ route, navigation }: ScreenProps<'SellerProfileScreen'>) {
  const seller = useMerchantSellerQuery(route.params)
  const [tab, setTab] = useState<SellerTab>('listings')
  // `way` leaves out `TABS_HEIGHT`, so the head stops once the details are gone and the tabs
  // remain.
  const { onScroll, dragProps, pin, viewProps, frameProps, itemProps } = useCollapsingView({
    height: INFO_HEIGHT,
    way: INFO_HEIGHT,
    pinnedUntilDrag: false,
  })
  const frame = { onScroll, ...dragProps, contentContainerStyle: styles.content }

  // Pressing the chosen tab again still calls `pin`, though the state stays the same.
  function select(next: SellerTab) {
    pin() // the next list begins at its top
    // The former list unmounts and loses its scroll position, so returning to it starts at the top
    // too.
    setTab(next)
  }

  // `box-none` lets touches pass through the head's empty areas and `none` through the details, so
  // a drag begun there reaches the list. The retry notice and the tabs still take presses.
  return (
    <View testID="screenSellerProfile" style={styles.screen}>
      <HeaderWithBack
        title={translate('sellerProfile.title')}
        onBackPressHandler={() => navigation.goBack()}
      />
      <View style={styles.body}>
        <CollapsingView {...viewProps} pointerEvents="box-none" style={[styles.head, viewProps.style]}>
          <View pointerEvents="box-none" style={styles.info}>
            {seller.sellerInfo && (
              <View pointerEvents="none" style={styles.list}>
                <SellerInfo sellerInfo={seller.sellerInfo} sellerRate={seller.sellerRate?.rate} />
              </View>
            )}
            {seller.isSellerInfoError && (
              <UnreadSection onTryAgain={seller.readAgain} style={styles.noAnswer} />
            )}
          </View>
          <SellerTabs selected={tab} onSelect={select} />
        </CollapsingView>
        <View {...frameProps} style={styles.list}>
          {tab === 'listings' && <ActiveListings seller={seller} frame={frame} itemProps={itemProps} />}
          {tab === 'about' && <AboutSeller frame={frame} />}
          {tab === 'reviews' && <SellerReviews seller={seller} frame={frame} />}
        </View>
      </View>
      <VelmoLoader isVisible={seller.isSellerInfoLoading} isReading />
    </View>
  )
}

/**
 * `body` clips the head as it moves up, which keeps it off the screen's title bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.WHITE },
  body: { flex: 1, overflow: 'hidden' },
  list: { flex: 1 },
  head: {
    ...SHADOWS.M_SHADOW,
    shadowOffset: { width: 0, height: 6 },
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    zIndex: 1,
    backgroundColor: PALETTE.WHITE,
  },
  info: { height: INFO_HEIGHT },
  noAnswer: { flex: 1, justifyContent: 'center', paddingHorizontal: horizontalScale(32) },
  content: { flexGrow: 1, paddingTop: INFO_HEIGHT + TABS_HEIGHT, paddingBottom: verticalScale(40) },
})
