import { useQuery, useQueryClient } from '@tanstack/react-query'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams, SMART_LOCK_EVENTS } from '#/constants/events'
import { updateSelling } from '#/data/actions'
import { conditionOfScore, conditionsQuery } from '#/data/conditions'
import { preferencesQuery } from '#/data/preferences'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { readPaidFee } from '#/features/payment/shared/listingFee'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { mixpanel } from '#/platform/analytics'
import { trackProductListingCompleted } from '#/platform/attribution'
import { sessionRecording } from '#/platform/sessionRecording'

import { answerPairs } from '../details/answerPairs'
import { usePostListing } from '../usePostListing'
import { listingGate, postsAtOnce } from './gate'
import { feeStatusQuery, payoutQuery, recapQuery, transactionsQuery } from './queries'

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

/** Sends a confirmed listing on its way, by what is known of its seller. */
function useGate() {
  const dispatch = useDispatch()
  const isInFront = useIsInFront()
  const cache = useQueryClient()
  const draft = useParam('selling')
  const questionnaire = useParam('questionnaire')
  const userId = useUser()?._id
  const chargesRepeatOffenders = useSetting('repeat_unfulfillment_sf')
  const hasWallet = useSetting('wallet_switcher')
  const post = usePostListing()
  const isDelayed = useSetting('delay_listing_time') > 0

  const queries = {
    recap: recapQuery(draft.questionAnswers),
    conditions: conditionsQuery(draft.category_id),
    preferences: preferencesQuery(userId),
    transactions: transactionsQuery,
    feeStatus: feeStatusQuery,
  }
  // These are read before they are needed, where the settings make them count.
  const isJudged = Boolean(draft.isListingFeeEnabled) && chargesRepeatOffenders
  useQuery({ ...queries.preferences, enabled: isJudged && userId !== undefined })
  useQuery({ ...queries.transactions, enabled: isJudged })
  useQuery({ ...queries.feeStatus, enabled: isJudged })

  return async function addProduct() {
    trackProductListingCompleted()
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.PUBLISH_LISTING_APP)
    mixpanel.track(MixpanelParams.Final_confirmed_list_now)

    // Waits for what is still on its way. A read that fails again counts as one that found nothing.
    const nothing = () => undefined
    const [paidFee, recap, conditions, preferences, transactions, feeStatus] = await Promise.all([
      readPaidFee(),
      cache.ensureQueryData(queries.recap).catch(nothing),
      cache.ensureQueryData(queries.conditions).catch(nothing),
      isJudged ? cache.ensureQueryData(queries.preferences).catch(nothing) : undefined,
      isJudged ? cache.ensureQueryData(queries.transactions).catch(nothing) : undefined,
      isJudged ? cache.ensureQueryData(queries.feeStatus).catch(nothing) : undefined,
    ])
    if (!isInFront()) return

    dispatch(
      updateSelling({
        conditionId: conditionOfScore(conditions, draft.listingScore ?? 0)?.id,
        pick_up_address: userId,
        ...answerPairs(questionnaire?.questions),
        ...paidFee,
      }),
    )
    const paid = isDelayed ? 'PreApprovedListingMessage' : 'post'
    // Who has paid a fee that no listing has used, for this one or for one they gave up, pays no other.
    const decision = paidFee
      ? paid
      : listingGate({
          ...draft,
          isKeySeller: recap?.isKeySeller ?? false,
          chargesRepeatOffenders,
          hasWallet,
          transactions: transactions ?? 0,
          cancellationRate: preferences?.rates?.cancellation_rate ?? 0,
          feeStatus: feeStatus ?? '',
        })
    if (decision === 'post') post()
    else navigate(decision)
  }
}
