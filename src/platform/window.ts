import { Dimensions } from 'react-native'

const { width, height } = Dimensions.get('window')

/** The app's own size at start; a later change of the window doesn't alter it. */
export const windowSize = { width, height }
