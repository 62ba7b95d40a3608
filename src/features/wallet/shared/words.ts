/** Joins a text that the translations hold in two lines, the second of which may be empty. */
export const words = (...lines: string[]) => lines.filter(Boolean).join(' ')
