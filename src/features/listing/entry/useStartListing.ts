import { clearSelling, failValidateOnlyPromoCode, successQuestionnaire } from '#/data/actions'
import { store, useDispatch } from '#/data/store'
import { navigate, resume } from '#/navigation/navigate'

/** Goes on with the draft, or begins a new listing once that is posted or cancelled. Only here is it emptied. */
export function useStartListing() {
  const dispatch = useDispatch()
  return () => {
    const { selling, postProductLoading } = store.getState().params
    const isOver = selling.product_id || selling.isCancelled || postProductLoading
    // Its pages may be open below, as a link, a message or a purchase has left them.
    const isOpen = resume('Categories')
    if (isOpen && !isOver) return
    navigate('Categories')
    // Who has gone back from all its pages sees first which device it is about.
    if (selling.capacity && !isOver) return navigate('FirstConfirmationPage')
    dispatch(clearSelling())
    dispatch(successQuestionnaire(undefined))
    dispatch(failValidateOnlyPromoCode())
  }
}
