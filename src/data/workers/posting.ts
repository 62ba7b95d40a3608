import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { closeScreensBelow, navigate } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

import {
  changeSell,
  failPostProduct,
  failPostResponse,
  requestPostResponse,
  successPostProduct,
  successPostResponse,
} from '../actions'
import { answerOf, type ApiEnvelopeV2, type ApiError, postAPI, retryRead } from '../http'
import { endAnswers } from '../openPosts'
import { screenAfterPost } from '../selling'
import { types } from '../types'
import { V2 } from '../url'
import { change, request, type WorkerApi } from './family'
import { postOnce } from './postOnce'

/** Repeats a write that may arrive twice, after 1, 2 and 4 seconds, as queries repeat a read. */
async function repeated<Reply extends object>(send: () => Promise<Reply>, { delay }: WorkerApi) {
  for (let failures = 0; ; failures++) {
    try {
      return await answerOf(send())
    } catch (error) {
      if (!retryRead(failures, error as ApiError)) throw error
      await delay(1000 * 2 ** failures)
    }
  }
}

export const postingWorkers = [
  change(types.REQUEST_PRODUCT_POST, {
    call: ({ params: draft }, api) => postOnce(draft, api),
    test: ({ product_id }) => product_id,
    success({ product_id }, { params: draft, destScreen }, { dispatch, getState }) {
      // Whoever closes the app at the next screen has sent the answers too.
      return requestPostResponse(product_id, draft.questionAnswers, () => {
        // The trade-in screen waits for the status and goes on by itself.
        if (getState().params.selling.product_id === product_id) {
          navigate(destScreen ?? screenAfterPost(draft))
          // Back must not lead to a button that posts the same listing again.
          closeScreensBelow()
        }
        dispatch(successPostProduct({ status: 'success' }))
        dispatch(changeSell(false))
      })
    },
    fail: failPostProduct,
    refused: ({ message }, { postFail = showError }) => postFail(message),
    failed: ({ reason = translate('noAnswer') }, { postFail = showError }) => postFail(reason),
  }),
  request(types.REQUEST_RESPONSE_POST, {
    async call({ product_id, responses }, api) {
      const send = () => postAPI<ApiEnvelopeV2>(`${V2}response`, { product_id, responses })
      const reply = await repeated(send, api)
      await endAnswers(product_id)
      return reply
    },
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
