import { crash } from '#/platform/crash'

import { requestPostResponse } from './actions'
import { repeated } from './http'
import {
  endPost,
  findPosted,
  mayArrive,
  notePosted,
  type OpenPost,
  readPosts,
  withdrawReplaced,
} from './openPosts'
import { store } from './store'
import { tellListed } from './workers/postOnce'

let run: Promise<void> | undefined

/** Looks for the listings whose post had no answer, and sends the answers about the condition that are still open. */
export const settlePosts = () => (run ??= settle().finally(() => (run = undefined)))

async function settle() {
  const { postProductLoading, postResposneLoading } = store.getState().params
  if (postProductLoading || postResposneLoading) return
  for (const post of await readPosts()) await settlePost(post).catch(crash.recordError)
  await withdrawReplaced()
}

async function settlePost(post: OpenPost) {
  const productId = post.productId ?? (await repeated(() => findPosted(post)))?.id
  // Meanwhile the seller may have signed out, or posted again, which settles this one too.
  const held = (await readPosts()).find(({ id }) => id === post.id)
  const { postProductLoading, selling } = store.getState().params
  if (!held || held.replacedBy || postProductLoading) return
  if (!productId) return mayArrive(post) || endPost(post.id)
  // A draft that is still open may have changed since. Its next post decides what becomes of this one.
  const isDraftOpen = selling.sentAs?.[post.id]
  if (!held.productId && !isDraftOpen) {
    await notePosted(post, productId)
    tellListed(post)
  }
  store.dispatch(requestPostResponse(productId, post.responses))
}
