import type { ImageRequireSource } from 'react-native'

/** An image that ships with the app. */
export const picture = (file: ImageRequireSource) => file
