import { answerOf, type ApiEnvelopeV2, outcomeOf, postAPI } from '#/data/http'
import type { Answer, Id } from '#/data/records'
import { V2 } from '#/data/url'
import { showError } from '#/design/showError'
import { navigate } from '#/navigation/navigate'

const TOO_WORN = 'Failed to list extensively used products'

/**
 * Has the answers scored. With "success" the device may be listed, and they are kept under `answersId`; otherwise the
 * seller has been told why not. No outcome when another screen has opened meanwhile, from a link for example.
 */
export async function sendAnswers(responses: Answer[], isInFront: () => boolean) {
  const call = postAPI<ApiEnvelopeV2<{ _id: Id }>>(`${V2}response`, { responses })
  const reply = await answerOf(call).catch(() => undefined)
  const outcome = reply ? outcomeOf(reply) : 'noAnswer'
  if (!isInFront()) return {}
  if (outcome === 'refusal' && reply?.message === TOO_WORN) navigate('DeviceListingStatus')
  else if (outcome !== 'success') showError(reply?.message)
  return { outcome, answersId: reply?.responseData?._id }
}
