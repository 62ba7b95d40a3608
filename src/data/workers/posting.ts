import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'

import { failPostResponse, requestPostResponse, successPostResponse } from '../actions'
import { type ApiEnvelopeV2, decisionOf, postAPI, repeated } from '../http'
import { readAnswers } from '../listings'
import { recover } from '../recover'
import { types } from '../types'
import { V2 } from '../url'
import { request, worker } from './family'
import { postDraft } from './postDraft'

export const postingWorkers = [
  worker(types.REQUEST_PRODUCT_POST, postDraft, { failed: () => {} }),
  request(types.REQUEST_RESPONSE_POST, {
    call: ({ product_id, responses }) =>
      recover(
        repeated(() => decisionOf(postAPI<ApiEnvelopeV2>(`${V2}response`, { product_id, responses }))),
        // The listing has them already where the server knows `answers-id`.
        async () => {
          const held = await readAnswers(product_id)
          return held.responseData.length ? held : undefined
        },
      ),
    success: successPostResponse,
    fail: failPostResponse,
    refused: ({ message }) => showError(message),
    // Without its answers the listing would stand on sale as if nothing were wrong with the device.
    failed(_, { product_id, responses }, { dispatch }) {
      openToast(translate('answersNotSaved'), 'e', translate('tryAgain'), () =>
        dispatch(requestPostResponse(product_id, responses)),
      )
    },
  }),
]
