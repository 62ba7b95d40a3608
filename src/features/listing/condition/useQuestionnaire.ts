import { useEffect } from 'react'

import { requestQuestionnaire, successQuestionnaire } from '#/data/actions'
import type { Questionnaire } from '#/data/records'
import { store, useDispatch, useParam } from '#/data/store'

/** The questionnaire of the draft's category, read once for a listing. Every mark goes through the store. */
export function useQuestionnaire() {
  const dispatch = useDispatch()
  const categoryId = useParam('selling').category_id ?? ''
  const held = useParam('questionnaire')
  const isLoading = useParam('requestQuestionnaireLoading') ?? false

  const read = () => dispatch(requestQuestionnaire(categoryId, '', ''))
  useEffect(() => {
    // The seller may come back to answers that are marked already.
    const { questionnaire } = store.getState().params
    if (questionnaire?.categoryId !== categoryId) dispatch(requestQuestionnaire(categoryId, '', ''))
  }, [dispatch, categoryId])

  return {
    // Until the reply is there, the store may hold that of another category.
    questionnaire: held?.categoryId === categoryId ? held : undefined,
    isLoading,
    read,
    mark: (marked: Questionnaire) => dispatch(successQuestionnaire(marked)),
  }
}
