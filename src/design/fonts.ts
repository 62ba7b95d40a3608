/** Phones have the fonts built in: see app.config.ts. */
export {}
