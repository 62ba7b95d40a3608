import { clearSelling, failValidateOnlyPromoCode, successQuestionnaire } from '#/data/actions'
import { useDispatch } from '#/data/store'
import { navigate } from '#/navigation/navigate'

/** Begins a new listing. Only here is the draft emptied, so that going back and on again loses nothing. */
export function useStartListing() {
  const dispatch = useDispatch()
  return () => {
    dispatch(clearSelling())
    dispatch(successQuestionnaire(undefined))
    dispatch(failValidateOnlyPromoCode())
    navigate('Categories')
  }
}
