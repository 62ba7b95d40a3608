import type { AnsweredQuestion } from '#/data/records'

/** The reply with the seller's answers about the product; absent until it comes, and when it doesn't. */
export type Answers = { responseData?: AnsweredQuestion[] } | undefined
