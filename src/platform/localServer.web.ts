/** A built page comes from the marketplace itself, so its own origin is the server. */
export function localServer(given?: string) {
  return given || `${window.location.origin}/`
}
