/** The URL of a local marketplace, of which "192.168.0.7" says enough. */
export function serverAddress(given: string) {
  const machine = given.replace(/\/+$/, '')
  const server = /[:/]/.test(machine) ? machine : `${machine}:4400`
  return /^https?:/i.test(server) ? `${server}/` : `http://${server}/`
}
