import { Dimensions } from 'react-native'

export { initialWindowMetrics as windowMetrics } from 'react-native-safe-area-context'

const { width, height } = Dimensions.get('window')

/** The window's size at start. It doesn't change with the window. */
export const windowSize = { width, height }
