/** The native builds bundle the fonts: see app.config.ts. */
export {}
