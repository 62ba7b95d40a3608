import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { leadOn } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

import {
  changeSell,
  failPostProduct,
  failPostResponse,
  requestPostResponse,
  successPostProduct,
  successPostResponse,
} from '../actions'
import { answerOf, type ApiEnvelopeV2, ApiError, decidesNothing, postAPI, repeated } from '../http'
import { endAnswers } from '../openPosts'
import { screenAfterPost } from '../selling'
import { types } from '../types'
import { V2 } from '../url'
import { change, request } from './family'
import { postOnce } from './postOnce'

export const postingWorkers = [
  change(types.REQUEST_PRODUCT_POST, {
    call: ({ params: draft }, api) => postOnce(draft, api),
    test: ({ product_id }) => product_id,
    success({ product_id }, { params: draft, destScreen }, { dispatch, getState }) {
      // Whoever closes the app at the next screen has sent the answers too.
      return requestPostResponse(product_id, draft.questionAnswers, () => {
        // The trade-in screen waits for the status and goes on by itself.
        // Back must not lead to a button that posts the same listing again.
        if (getState().params.selling.product_id === product_id)
          leadOn(destScreen ?? 'PriceConfirmation', destScreen ?? screenAfterPost(draft))
        dispatch(successPostProduct({ status: 'success' }))
        dispatch(changeSell(false))
      })
    },
    fail: failPostProduct,
    refused: ({ message }, { postFail = showError }) => postFail(message),
    failed: ({ reason = translate('noAnswer') }, { postFail = showError }) => postFail(reason),
  }),
  request(types.REQUEST_RESPONSE_POST, {
    async call({ product_id, responses }) {
      const reply = await repeated(async () => {
        const answer = await answerOf(postAPI<ApiEnvelopeV2>(`${V2}response`, { product_id, responses }))
        if (decidesNothing(answer.code)) throw new ApiError(answer.message, answer.code)
        return answer
      })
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
