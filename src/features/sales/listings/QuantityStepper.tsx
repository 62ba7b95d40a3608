/*
 * Draws a plus, the count and a minus for one listing, and turns a press into a request for a new
 * quantity. It holds no state: the count comes from the listing, the busy flag and the selected id
 * from the list around it. While a change runs both buttons are disabled, and the row whose id was
 * stored shows a spinner in place of its count.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import type { Id, Listing } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** What the list knows of quantities: one change runs at a time. */
export type Quantity = {
  /**
   * Takes the new total, not the difference, and the listing's listingGroupId rather than its _id.
   */
  addQuantity: (change: { id: Id; quantity: number }) => void
  isAddProductQuantityLoading: boolean
  storeSelectedProduct: (id: Id) => void
  activeSelectedProduct: Id
}

/** How many units of the same device are on sale. */
export function QuantityStepper({ listing, ...list }: Quantity & { listing: Listing }) {
  const { _id, listingGroupId, listingQuantity } = listing
  const isBusy = list.isAddProductQuantityLoading

  // With 3 units on sale, a step of 1 asks for 4 and a step of -1 for 2. The minus is disabled at
  // 1, so a press never asks for 0 from there.
  function change(step: number) {
    // The request carries the group's id, so the row's own _id has to be stored apart for the
    // spinner to find its row.
    list.storeSelectedProduct(_id)
    list.addQuantity({ id: listingGroupId, quantity: listingQuantity + step })
  }

  return (
    <View style={styles.stepper}>
      <Step sign="+" label={translate('addOne')} disabled={isBusy} onPress={() => change(1)} />
      {isBusy && list.activeSelectedProduct === _id ? (
        <ActivityIndicator size="small" color={PALETTE.BRAND_COLOR} />
      ) : (
        <AppText testID="txtListingQuantityValue" weight="bold" align="center" style={styles.count}>
          {listingQuantity}
        </AppText>
      )}
      <Step
        sign="-"
        label={translate('removeOne')}
        disabled={isBusy || listingQuantity === 1}
        onPress={() => change(-1)}
      />
    </View>
  )
}

type StepProps = { sign: string; label: string; disabled: boolean; onPress: () => void }

const Step = ({ sign, label, disabled, onPress }: StepProps) => (
  <PressNativeTouchable accessibilityLabel={label} disabled={disabled} onPress={onPress} style={styles.step}>
    <AppText size={18} weight="bold" color={disabled ? PALETTE.grey_300 : COLORS.primaryBlue}>
      {sign}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  count: { minWidth: 24 },
})
