import { QUESTION_TYPE } from '#/constants/tables'
import type { Question, Questionnaire } from '#/data/records'

import { markAnswer, markChoice, writeAnswer } from './answers'
import { ChoiceQuestion } from './ChoiceQuestion'
import { TextQuestion } from './TextQuestion'
import { YesNoQuestion } from './YesNoQuestion'

type Props = {
  questionnaire: Questionnaire
  question: Question
  onMark: (marked: Questionnaire) => void
}

/** A question with what its kind is answered by. */
export function QuestionField({ questionnaire, question, onMark }: Props) {
  const { _id: id, type } = question
  if (type === QUESTION_TYPE.DROPDOWN) {
    return (
      <ChoiceQuestion
        question={question}
        onChoice={(choice) => onMark(markChoice(questionnaire, id, choice))}
      />
    )
  }
  if (type === QUESTION_TYPE.TEXTBOX) {
    return (
      <TextQuestion question={question} onType={(text) => onMark(writeAnswer(questionnaire, id, text))} />
    )
  }
  const answer = (answerId: string, optionId?: string) =>
    onMark(markAnswer(questionnaire, id, answerId, optionId))
  return <YesNoQuestion question={question} onAnswer={answer} onSubAnswer={answer} />
}
