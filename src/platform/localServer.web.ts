/** The local marketplace also serves the browser build, so the page's origin is the server. */
export const LOCAL_SERVER = `${window.location.origin}/`
