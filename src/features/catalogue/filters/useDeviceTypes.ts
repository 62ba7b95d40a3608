/*
 * Reads the device types from the store and requests them while there are none, offering a retry
 * once loading has ended without any.
 */
import { useEffect } from 'react'

import { requestCategories } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'

export function useDeviceTypes() {
  const dispatch = useDispatch()
  const deviceTypes = useParam('categories') ?? []
  // May be undefined, which counts as not loading but doesn't offer a retry either: that takes an
  // explicit false.
  const isLoading = useParam('requestCategoriesLoading')
  const isMissing = deviceTypes.length === 0
  // Runs again only when `isMissing` changes, so a failed request isn't repeated in a loop.
  useEffect(() => {
    if (isMissing) dispatch(requestCategories())
  }, [isMissing, dispatch])
  return {
    deviceTypes,
    isDeviceTypesLoading: isLoading ?? false,
    /** Set when the device types couldn't be read. */
    readTypesAgain: isMissing && isLoading === false ? () => dispatch(requestCategories()) : undefined,
  }
}
