/** The local marketplace also serves the browser build, so the page's origin is the server. */
export function localServer(given?: string) {
  return given || `${window.location.origin}/`
}
