import { Dimensions } from 'react-native'

export { initialWindowMetrics as windowMetrics } from 'react-native-safe-area-context'

const { width, height } = Dimensions.get('window')

/** The app's own size at start; a later change of the window doesn't alter it. */
export const windowSize = { width, height }
