/** A browser shows an empty page until the app draws. */
export const keepSplash = () => {}
export const hideSplash = () => {}
