import { useQuery, useQueryClient } from '@tanstack/react-query'

import { readSetting, useSetting } from '#/app/config/settings'
import { MixpanelParams, SMART_LOCK_EVENTS } from '#/constants/events'
import { updateSelling } from '#/data/actions'
import { conditionOfScore, conditionsQuery } from '#/data/conditions'
import { findDraft } from '#/data/drafts'
import { readPaidFees, nextFee } from '#/data/listingFee'
import { readPreferences } from '#/data/preferences'
import { readSettings } from '#/data/readSettings'
import { isForgotten } from '#/data/session'
import { store, useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { showError } from '#/design/showError'
import { readSecurityFee } from '#/features/wallet/shared/queries'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { mixpanel } from '#/platform/analytics'
import { trackProductListingCompleted } from '#/platform/attribution'
import { sessionRecording } from '#/platform/sessionRecording'

import { publishingFields } from '../../pricing/priceDraft'
import { answerPairs } from '../details/answerPairs'
import { usePostListing } from '../usePostListing'
import { listingGate, postsAtOnce } from './gate'
import { payoutQuery, readTransactions, recapQuery } from './queries'

/** All that the last step shows of the draft, and what its button does. */
export function useConfirmation() {
  const draft = useParam('selling')
  const recap = useQuery(recapQuery(draft.questionAnswers))
  const payout = useQuery(payoutQuery(draft))
  const { data: conditions } = useQuery(conditionsQuery(draft.category_id))
  const keySellersPay = useSetting('Key_Sellers_payment')
  const addProduct = useGate()

  return {
    draft,
    recap,
    payout,
    condition: conditionOfScore(conditions, draft.listingScore ?? 0),
    isLastStep: postsAtOnce(draft, recap.data?.isKeySeller ?? false, keySellersPay),
    addProduct,
  }
}

const nothing = () => undefined

/** Sends a confirmed listing on its way, by what is known of its seller. */
function useGate() {
  const dispatch = useDispatch()
  const isInFront = useIsInFront()
  const cache = useQueryClient()
  const draft = useParam('selling')
  const questionnaire = useParam('questionnaire')
  const userId = useUser()?._id
  const post = usePostListing()

  /** What decides on the seller's fee. A read that fails counts as one that found nothing. */
  async function readSeller(chargesRepeatOffenders: boolean) {
    const [feeStatus, transactions, preferences] = await Promise.all([
      readSecurityFee().catch(nothing),
      chargesRepeatOffenders ? readTransactions().catch(nothing) : undefined,
      chargesRepeatOffenders ? readPreferences({ opensSignIn: true }).catch(nothing) : undefined,
    ])
    return { feeStatus, transactions, cancellationRate: preferences?.rates.cancellation_rate }
  }

  return async function addProduct() {
    const pressedAt = Date.now()
    const { drafts } = store.getState().params
    trackProductListingCompleted()
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.PUBLISH_LISTING_APP)
    mixpanel.track(MixpanelParams.Final_confirmed_list_now)

    // Waits for what is still on its way.
    const [paidFee, recap, conditions, settings] = await Promise.all([
      findDraft(drafts, draft.key)?.fee ?? readPaidFees().then((fees) => nextFee(fees, drafts)),
      cache.ensureQueryData(recapQuery(draft.questionAnswers)).catch(nothing),
      cache.ensureQueryData(conditionsQuery(draft.category_id)).catch(nothing),
      readSettings().catch(() => store.getState().params.settings),
    ])
    // Without any settings nobody knows whether a fee is due, or which.
    if (!settings) return void (isInFront() && showError())
    // A draft that no price step has written has no such fields.
    const publishing = draft.isListingFeeEnabled === undefined ? {} : publishingFields(settings)
    const chargesRepeatOffenders = readSetting(settings, 'repeat_unfulfillment_sf')
    const afterFee = publishing.isDelayedPublishingEnabled ? 'PreApprovedListingMessage' : 'post'
    // Who has paid a fee that no listing has used, for this one or for one they gave up, pays no other.
    const decision = paidFee
      ? afterFee
      : listingGate({
          ...publishing,
          ...(publishing.isListingFeeEnabled && (await readSeller(chargesRepeatOffenders))),
          isKeySeller: recap?.isKeySeller,
          chargesRepeatOffenders,
          hasWallet: readSetting(settings, 'wallet_switcher'),
        })
    if (!isInFront()) return
    // The reads that were refused for it have found nothing, too.
    if (isForgotten(pressedAt)) return showError(translate('pressedLongAgo'))
    if (decision === 'noAnswer') return showError()

    dispatch(
      updateSelling({
        conditionId: conditionOfScore(conditions, draft.listingScore ?? 0)?.id,
        pick_up_address: userId,
        ...answerPairs(questionnaire?.questions),
        ...publishing,
      }),
    )
    if (decision === 'post') post()
    else navigate(decision)
  }
}
