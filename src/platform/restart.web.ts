/** A reload, to the first route unless the link that opened the page has yet to be followed. */
export async function restartApp({ keepsLink } = { keepsLink: false }) {
  if (!keepsLink) window.history.replaceState(window.history.state, '', '/')
  window.location.reload()
}
