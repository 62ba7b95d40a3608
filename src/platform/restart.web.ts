/** Reloads the page, at the first route unless `keepsLink`. */
export async function restartApp({ keepsLink } = { keepsLink: false }) {
  if (!keepsLink) window.history.replaceState(window.history.state, '', '/')
  window.location.reload()
}
