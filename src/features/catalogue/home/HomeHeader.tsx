import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { SMART_LOCK_EVENTS } from '#/constants/events'
import type { Category, Id } from '#/data/records'
import { verticalScale } from '#/design/tokens'
import { sessionRecording } from '#/platform/sessionRecording'

import { CategoryMenu } from '../explore/CategoryMenu'
import { PRODUCTS_COUNT, SearchBar } from '../filters/SearchBar'

type Props = { categories: Category[]; isLoading: boolean }

/** The search bar and the categories. No category stays selected after the user returns. */
export function HomeHeader({ categories, isLoading }: Props) {
  const [categoryId, setCategoryId] = useState<Id>()
  useFocusEffect(useCallback(() => setCategoryId(undefined), []))

  function select(category: Category) {
    setCategoryId(category._id)
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.SELECTED_CATEGORY_HBF_APP)
  }

  return (
    <>
      <View style={styles.search}>
        <SearchBar showPopUp withFilter productsCount={PRODUCTS_COUNT} />
      </View>
      <CategoryMenu
        isMain
        data={categories}
        categoryId={categoryId}
        isLoading={isLoading}
        onPressHomeMenuCard={select}
      />
    </>
  )
}

const styles = StyleSheet.create({
  search: { marginTop: verticalScale(8), marginBottom: verticalScale(16) },
})
