/*
 * Shapes a stored questionnaire into its reply, in which a question carries its answers and its
 * own choices, and an answer carries its sub-choices. The helper option supplies the id and both
 * names that choices and sub-choices have in common.
 */
import type * as Reply from '#/data/records'

import { pictureUrl, type Call } from '../http'
import type * as R from '../records'

const option = ({ id, nameEn, nameAr }: R.Option) => ({ _id: id, option_en: nameEn, option_ar: nameAr })

const answer = (call: Call, given: NonNullable<R.Question['answers']>[number]) => ({
  _id: given.id,
  answer_en: given.nameEn as 'Yes' | 'No',
  answer_ar: given.nameAr,
  score: given.score,
  sub_choices: given.options.map((entry) => ({
    ...option(entry),
    icon: pictureUrl(call, entry.icon),
    score: entry.score,
  })),
})

/**
 * A question may lack answers or choices. Either then becomes an empty array, so a reader of the
 * reply can loop over it without a test.
 */
export const questionnaireReply = (call: Call, { id, questions }: R.Questionnaire): Reply.Questionnaire => ({
  _id: id,
  questions: questions.map((question) => ({
    _id: question.id,
    type: question.type,
    question_en: question.textEn,
    question_ar: question.textAr,
    icon: pictureUrl(call, question.icon),
    answers: (question.answers ?? []).map((entry) => answer(call, entry)),
    choices: (question.choices ?? []).map((choice) => ({ ...option(choice), score: choice.score })),
    is_mandatory: question.mandatory,
    text_placeholder_en: question.placeholderEn,
    text_placeholder_ar: question.placeholderAr,
    subtext_en: question.hintEn,
    subtext_ar: question.hintAr,
  })),
})
