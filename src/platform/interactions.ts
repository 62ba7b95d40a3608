let latest = 0

/** Marks the begin of a press, a sheet or an alert. The answer tells whether none has begun since. */
export function beginInteraction() {
  const own = ++latest
  return () => own === latest
}
