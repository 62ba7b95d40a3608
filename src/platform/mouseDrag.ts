/** Fingers scroll horizontal rows by themselves. */
export {}
