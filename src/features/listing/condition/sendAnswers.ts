import { outcomeOf, postAPI, type ApiEnvelopeV2 } from '#/data/http'
import type { Answer } from '#/data/records'
import { V2 } from '#/data/url'
import { showError } from '#/design/showError'
import { navigate } from '#/navigation/navigate'

const TOO_WORN = 'Failed to list extensively used products'

/** Has the answers scored. True when the device may be listed; otherwise the seller has been told why not. */
export async function sendAnswers(responses: Answer[]) {
  try {
    const reply = await postAPI<ApiEnvelopeV2>(`${V2}response`, { responses })
    const outcome = outcomeOf(reply)
    if (outcome === 'success') return true
    if (outcome === 'refusal' && reply.message === TOO_WORN) navigate('DeviceListingStatus')
    else showError(outcome === 'refusal' ? reply.message : undefined)
  } catch {
    showError()
  }
  return false
}
