/*
 * Maps the review status of a listing to a text and colours, and draws them as a strip along the
 * bottom of the parent. Both the plain text and the badge take their words from lookOf, so they
 * can't disagree. A status that lookOf doesn't list gives an empty text and no badge.
 */
import { Image, StyleSheet, View } from 'react-native'

import type { Listing } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * Translates at each call, not once when the module loads, so the text is looked up anew at each
 * render.
 */
const lookOf = (status: Listing['productCurrentStatus']) => {
  switch (status) {
    case 'Approved':
      return {
        text: translate('approvedListingProduct'),
        background: '#b3e4d0',
        ink: '#0B5C3A',
        icon: Images.successIcon,
      }
    case 'Pending':
      return {
        text: translate('pendingListingProduct'),
        background: '#6B7172',
        ink: COLORS.white,
        icon: Images.pendingListingStatus,
      }
    // Has no icon, so the badge shows its text alone.
    case 'Rejected':
      return { text: translate('rejectedListingProduct'), background: RED_INK, ink: COLORS.white }
    default:
      return undefined
  }
}

/** How the review of a listing went, in a word; empty for a state without a badge. */
export const listingStatusText = (status: Listing['productCurrentStatus']) => lookOf(status)?.text ?? ''

/** How the review of a listing went. */
export function StatusBadge({ status }: { status: Listing['productCurrentStatus'] }) {
  const look = lookOf(status)
  if (!look) return null
  return (
    <View style={[styles.badge, { backgroundColor: look.background }]}>
      {look.icon && <Image testID="iconProductStatus" source={look.icon} style={styles.icon} />}
      <AppText testID="txtProductStatus" maxFontSizeMultiplier={1} size={11} weight="medium" color={look.ink}>
        {look.text}
      </AppText>
    </View>
  )
}

/**
 * Pinned to three edges, the strip spans the parent's width. Its height is fixed at 22, which is
 * why the text doesn't grow with the system's font size.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  icon: { width: 12, height: 12, resizeMode: 'contain' },
})
