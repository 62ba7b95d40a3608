/** A reload to the first route: the address may still hold the link that opened the page. */
export async function restartApp() {
  window.location.replace(window.location.origin)
}
