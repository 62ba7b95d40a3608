import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'

/** Reads again what could not be read, when the user comes back to the screen or presses its tab. */
export function useAnotherTry({ isError, refetch }: { isError: boolean; refetch: () => unknown }) {
  const navigation = useNavigation()
  useEffect(() => {
    if (!isError) return
    const listen = navigation.addListener as (event: string, listener: () => void) => () => void
    const stops = ['focus', 'tabPress'].map((event) => listen(event, refetch))
    return () => stops.forEach((stop) => stop())
  }, [navigation, isError, refetch])
}
