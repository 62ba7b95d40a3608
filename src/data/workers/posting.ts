import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'

import { failPostResponse, requestPostResponse, successPostResponse } from '../actions'
import { answerOf, type ApiEnvelopeV2, ApiError, decidesNothing, postAPI, repeated } from '../http'
import { types } from '../types'
import { V2 } from '../url'
import { request, worker } from './family'
import { postDraft } from './postDraft'

export const postingWorkers = [
  worker(types.REQUEST_PRODUCT_POST, postDraft, { failed: () => {} }),
  request(types.REQUEST_RESPONSE_POST, {
    call: ({ product_id, responses }) =>
      repeated(async () => {
        const answer = await answerOf(postAPI<ApiEnvelopeV2>(`${V2}response`, { product_id, responses }))
        if (decidesNothing(answer.code)) throw new ApiError(answer.message, answer.code)
        return answer
      }),
    success: successPostResponse,
    then: ({ postEnd }) => postEnd?.(),
    fail: failPostResponse,
    refused({ message }, { postEnd }) {
      postEnd?.()
      showError(message)
    },
    // Without its answers the listing would stand on sale as if nothing were wrong with the device.
    failed(_, { product_id, responses, postEnd }, { dispatch }) {
      postEnd?.()
      showAlert(translate('answersNotSaved.title'), translate('answersNotSaved.message'), [
        { text: translate('close'), style: 'cancel' },
        {
          text: translate('tryAgain'),
          onPress: () => dispatch(requestPostResponse(product_id, responses)),
        },
      ])
    },
  }),
]
