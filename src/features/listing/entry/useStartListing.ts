import {
  clearSelling,
  failValidateOnlyPromoCode,
  layAside,
  successQuestionnaire,
  updateSelling,
} from '#/data/actions'
import { store, useDispatch } from '#/data/store'
import { navigate, resume } from '#/navigation/navigate'

/**
 * Goes on with the draft. Once that is posted or cancelled it goes on with one whose post has failed meanwhile, or begins a
 * new listing. Only here is the draft emptied.
 */
export function useStartListing() {
  const dispatch = useDispatch()
  return () => {
    const { selling, questionnaire, postProductLoading, laidAside } = store.getState().params
    const isOver = selling.product_id || selling.isCancelled || postProductLoading
    // Its pages may be open below, as a link, a message or a purchase has left them.
    const isOpen = resume('Categories')
    if (isOpen && !isOver) return
    navigate('Categories')
    // Who has gone back from all its pages sees first which device it is about.
    if (selling.capacity && !isOver) return navigate('FirstConfirmationPage')

    const failed = laidAside.find(({ hasFailed }) => hasFailed)
    const others = laidAside.filter((draft) => draft !== failed)
    dispatch(layAside(postProductLoading ? [...others, { selling, questionnaire }] : others))
    dispatch(clearSelling())
    dispatch(successQuestionnaire(failed?.questionnaire))
    dispatch(failValidateOnlyPromoCode())
    if (!failed) return
    dispatch(updateSelling(failed.selling))
    navigate('FirstConfirmationPage')
  }
}
