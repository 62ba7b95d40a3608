import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'

import type { TabParams } from '#/navigation/params'

/** The navigation object of a tab screen. */
export const useTabNavigation = () => useNavigation<BottomTabNavigationProp<TabParams>>()

/** Retries a failed query when the user returns to the screen, or presses its tab. */
export function useRetryOnFocus({ isError, refetch }: { isError: boolean; refetch: () => unknown }) {
  const navigation = useTabNavigation()
  useEffect(() => {
    if (!isError) return
    const stops = [navigation.addListener('focus', refetch), navigation.addListener('tabPress', refetch)]
    return () => stops.forEach((stop) => stop())
  }, [navigation, isError, refetch])
}
