import type { ImageRequireSource } from 'react-native'

/** A picture that ships inside the app. */
export const picture = (file: ImageRequireSource) => file
