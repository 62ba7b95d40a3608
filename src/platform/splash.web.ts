/** The browser build has no splash screen. */
export const keepSplash = () => {}
export const hideSplash = () => {}
