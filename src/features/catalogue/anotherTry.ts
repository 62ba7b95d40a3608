import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'

import type { TabParams } from '#/navigation/params'

/** The navigation object of a screen that is a tab. */
export const useTabNavigation = () => useNavigation<BottomTabNavigationProp<TabParams>>()

/** Reads again what could not be read, when the user comes back to the tab or presses it. */
export function useAnotherTry({ isError, refetch }: { isError: boolean; refetch: () => unknown }) {
  const navigation = useTabNavigation()
  useEffect(() => {
    if (!isError) return
    const stops = [navigation.addListener('focus', refetch), navigation.addListener('tabPress', refetch)]
    return () => stops.forEach((stop) => stop())
  }, [navigation, isError, refetch])
}
