import { QUESTION_TYPE } from '#/constants/tables'
import type { Question } from '#/data/records'

import { conditionRating } from './listingTexts'
import { markedAnswer, markedChoice } from '../condition/answers'

function scoreFor(question: Question) {
  switch (question.type) {
    case QUESTION_TYPE.YES_NO_WITH_OPTIONS:
      return (markedAnswer(question)?.sub_choices ?? []).reduce(
        (sum, { isAnswer, score }) => (isAnswer ? sum + score : sum),
        0,
      )
    case QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS:
      return markedAnswer(question)?.score ?? 0
    case QUESTION_TYPE.DROPDOWN:
      return markedChoice(question)?.score ?? 0
    default:
      return 0
  }
}

/** A perfect device has 100. Most answers score below 0. */
export const scoreOf = (questions: readonly Question[]) =>
  questions.reduce((sum, question) => sum + scoreFor(question), 100)

const GRADES = [
  { min: 100, max: Infinity, rating: conditionRating._1 },
  { min: 90, max: 99, rating: conditionRating._2 },
  { min: 75, max: 89, rating: conditionRating._3 },
  { min: -Infinity, max: 74, rating: conditionRating._4 },
]

/** A score between two grades has none. */
export const ratingOf = (score: number) => GRADES.find(({ min, max }) => min <= score && score <= max)?.rating
