/*
 * Shows one line of text that is a link or a mere invitation, depending on `hasBids`. Without bids
 * the press is disabled and the arrow is left out, so nothing hints at a list that would be empty.
 */
import { StyleSheet } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** Opens the sheet of bids. Without one it only invites to make the first. */
export const ViewAllBids = ({ hasBids, onPress }: { hasBids: boolean; onPress: () => void }) => (
  <PressNativeTouchable disabled={!hasBids} hitSlop={12} onPress={onPress} style={styles.line}>
    <AppText testID="txtViewAllBids" size={14} weight="semi_bold" color={PALETTE.BRAND_COLOR}>
      {translate(hasBids ? 'highestbiddingCard.allBids' : 'highestbiddingCard.putFirstBid')}
    </AppText>
    {hasBids && (
      <AppImage
        source={Images.up}
        tintColor={PALETTE.BRAND_COLOR}
        contentFit="contain"
        style={styles.arrow}
      />
    )}
  </PressNativeTouchable>
)

/**
 * `alignSelf` keeps the line as wide as its content; otherwise it would stretch, and presses on
 * the blank space beside it would count too.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4), alignSelf: 'flex-start' },
  arrow: { width: normalizeFontSize(16), height: normalizeFontSize(16) },
})
