/*
 * Draws a sale as a column of steps, each in a look that depends on its state. stepsOf turns the
 * order into a map from step to state, and StepRow picks the colours, icon and texts for each
 * entry. The tracker holds one confirmation object and hands it to all rows, so the actions in a
 * row and the shipping sheet below them work on the same state.
 */
import { View, StyleSheet } from 'react-native'

import type { SoldOrderDetail } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { ShippingMethodSheet } from './ShippingMethodSheet'
import { StepActions } from './StepActions'
import { type Step, type StepState, stepsOf } from './steps'
import { flowing, STEP_TEXTS, workOf } from './stepTexts'
import { TimerOrderSoldComonent } from './TimerOrderSoldComonent'
import { RowTitle, TrackerRow } from './TrackerRow'
import { useAvailability } from './useAvailability'

/** How far a sale has come, and what its seller has to do for it. */
export function OrderTrackerComponent({ orderDetails: order }: { orderDetails: SoldOrderDetail }) {
  // Called here rather than in StepRow, as a call in each row would give it a state of its own
  // that the sheet couldn't see.
  const confirmation = useAvailability(order.dmOrderId)
  // The rows follow the order of the keys in this map, and a step that isn't in it gets no row.
  // Whoever changes stepsOf therefore sets the order on the screen too.
  const steps = stepsOf(order)

  return (
    <View style={styles.tracker}>
      <View style={styles.header}>
        <AppText accessibilityRole="header" size={18} weight="bold">
          {translate('orderDetailsScreen.orderTrack').trim()}
        </AppText>
        <AppText testID="txtOrderNumber" size={11} color={PALETTE.grey_500}>
          {translate('orderDetailsScreen.orderNumber') + order.orderNumber}
        </AppText>
      </View>
      {(Object.keys(steps) as Step[]).map((step) => (
        <StepRow key={step} step={step} state={steps[step]!} order={order} confirmation={confirmation} />
      ))}
      <ShippingMethodSheet
        isVisible={confirmation.isChoosingShipping}
        isSending={confirmation.isShipping}
        onConfirm={confirmation.ship}
        onClose={() => confirmation.setChoosingShipping(false)}
      />
    </View>
  )
}

type RowProps = {
  step: Step
  state: StepState
  order: SoldOrderDetail
  confirmation: ReturnType<typeof useAvailability>
}

function StepRow({ step, state, order, confirmation }: RowProps) {
  const texts = STEP_TEXTS[step]
  // The sale closes the track. A cancelled row is marked as last as well, whichever step it stands
  // for.
  const isLast = step === 'sale'

  switch (state) {
    case 'pending':
      return (
        <TrackerRow isLast={isLast} color={PALETTE.GREY_200} icon={texts.icon}>
          <AppText size={10} color={PALETTE.grey_400}>
            {translate(texts.label)}
          </AppText>
          <AppText size={15} color={PALETTE.grey_400}>
            {translate(texts.pending)}
          </AppText>
        </TrackerRow>
      )
    // The check mark takes the place of the step's own icon. The date can be undefined, as doneAt
    // doesn't find one for every step.
    case 'done':
      return (
        <TrackerRow isLast={isLast} color={PALETTE.SUCCESS} icon={Images.whiteCheckMark}>
          <RowTitle title={translate(texts.done)} color={GREEN_INK} date={doneAt(step, order)} />
        </TrackerRow>
      )
    // Says the same for any step, as its title doesn't come from STEP_TEXTS.
    case 'cancelled':
      return (
        <TrackerRow isLast color={PALETTE.DANGER} icon={Images.cancelledProduct}>
          <RowTitle title={translate('orderStatuses.confirmed-unavailability')} color={RED_INK} />
        </TrackerRow>
      )
    case 'inProgress': {
      // May give nothing for a step. The row then has an empty title and no message, timer or
      // hint, but StepActions is still drawn.
      const work = workOf(step, order)
      return (
        <TrackerRow isLast={isLast} color={PALETTE.INFO} icon={texts.workingIcon}>
          <View style={styles.work}>
            <View style={styles.words}>
              <AppText size={10} color={PALETTE.grey_500}>
                {translate(texts.label)}
              </AppText>
              <RowTitle title={work?.title ?? ''} color={PALETTE.INFO} />
              {work?.message && (
                <AppText size={12} color={PALETTE.grey_500}>
                  {flowing(work.message)}
                </AppText>
              )}
            </View>
            {work?.isTimed && <TimerOrderSoldComonent timeLeft={order.timeLeft} />}
          </View>
          <StepActions step={step} order={order} hint={work?.hint} confirmation={confirmation} />
        </TrackerRow>
      )
    }
  }
}

/** The first step has no date of its own. The order's last change stands for it until a later step is done. */
function doneAt(step: Step, { trackingSteps, updatedAt }: SoldOrderDetail) {
  // With no date in trackingSteps this gives updatedAt. As soon as one is set, updatedAt may
  // belong to that later step, so the first step shows no date.
  if (step === 'availability') return trackingSteps.some(Boolean) ? undefined : updatedAt
  // Shipping reads entry 0, transit 1, delivery 2 and sale 3.
  return trackingSteps[LATER_STEPS.indexOf(step)]
}

/**
 * Its order must match that of trackingSteps, or steps would show each other's dates. It can stand
 * below doneAt because that function runs at render, when the module has finished loading.
 */
const LATER_STEPS: Step[] = ['shipping', 'transit', 'delivery', 'sale']

/**
 * In a working row the words take the width that the timer leaves, and the header wraps when title
 * and order number don't fit on one line.
 */
const styles = StyleSheet.create({
  tracker: { padding: horizontalScale(16), backgroundColor: PALETTE.WHITE },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: horizontalScale(8),
    marginBottom: verticalScale(20),
  },
  work: { flexDirection: 'row', gap: horizontalScale(8) },
  words: { flex: 1, gap: verticalScale(4) },
})
