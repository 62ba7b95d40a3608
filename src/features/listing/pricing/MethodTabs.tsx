/*
 * Draws the tab for a direct sale and, if bids are possible, a second one for bidding. Which tab
 * is selected is up to the parent: a press only reports its method through showComponent, and the
 * look changes once `method` comes back changed. Tab does the styling and the accessibility state,
 * and gives the text colour to its content.
 */
import { type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { SELLING_METHOD } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * The union of the values in SELLING_METHOD, so a method added to that table widens this type by
 * itself.
 */
export type Method = (typeof SELLING_METHOD)[keyof typeof SELLING_METHOD]

/**
 * Without `hasBids` the bidding tab is not drawn at all, even if `method` is bidding; no tab is
 * then selected.
 */
type Props = { method: Method; hasBids: boolean; showComponent: (method: Method) => void }

/** The two ways to sell. */
export const MethodTabs = ({ method, hasBids, showComponent }: Props) => (
  <View accessibilityRole="tablist" style={styles.row}>
    <Tab
      testID="tabDirectSale"
      isSelected={method === SELLING_METHOD.DIRECT}
      onPress={() => showComponent(SELLING_METHOD.DIRECT)}
      share={35}
    >
      {(color) => (
        <>
          <AppText testID="txtDirectSale" weight="bold" color={color}>
            {translate('recommendedPrice.directSale')}
          </AppText>
          <AppText size={12} color={color}>
            {translate('recommendedPrice.specificPrice')}
          </AppText>
        </>
      )}
    </Tab>
    {hasBids && (
      <Tab
        testID="tabBidding"
        isSelected={method === SELLING_METHOD.BIDDING}
        onPress={() => showComponent(SELLING_METHOD.BIDDING)}
        share={60}
      >
        {(color) => (
          <>
            <View style={styles.title}>
              <AppText testID="txtBiddingTab" weight="bold" color={color}>
                {translate('recommendedPrice.receiveBids')}
              </AppText>
              <AppText testID="newIcon" size={11} weight="bold" color={COLORS.white} style={styles.badge}>
                {translate('recommendedPrice.new')}
              </AppText>
            </View>
            <AppText testID="bidTitleDesc" size={12} color={color}>
              {translate('recommendedPrice.multipleOffers')}
            </AppText>
          </>
        )}
      </Tab>
    )}
  </View>
)

type TabProps = {
  testID: string
  isSelected: boolean
  /** Of the row's width. */
  share: number
  onPress: () => void
  /**
   * A function, because the colour depends on the selection that Tab turns into white or grey, and
   * each text inside has to be given it.
   */
  children: (color: string) => ReactNode
}

/**
 * The shares act as flexGrow weights, not as percentages: 35 and 60 add up to 95, so the direct
 * tab takes about 37% of the width and the bidding tab about 63%. Alone, the direct tab fills the
 * row. The selected style stands last in the list so that its background replaces the grey one.
 */
const Tab = ({ testID, isSelected, share, onPress, children }: TabProps) => (
  <PressNativeTouchable
    testID={testID}
    accessibilityRole="tab"
    accessibilityState={{ selected: isSelected }}
    onPress={onPress}
    style={[styles.tab, { flexGrow: share }, isSelected && styles.selected]}
  >
    {children(isSelected ? COLORS.white : COLORS.grayText2)}
  </PressNativeTouchable>
)

/**
 * `flexBasis: 0` makes the tabs share the width by weight and not by the length of their texts.
 * The badge needs `overflow: 'hidden'` for its rounded corners to clip the background of a text on
 * iOS.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(8) },
  tab: {
    flexBasis: 0,
    minHeight: verticalScale(64),
    justifyContent: 'center',
    gap: verticalScale(4),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_200,
  },
  selected: { backgroundColor: PALETTE.DARK_BRAND },
  title: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: horizontalScale(6),
    borderRadius: 4,
    backgroundColor: '#0B7A4B',
  },
})
