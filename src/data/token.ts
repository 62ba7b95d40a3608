const MINUTE = 60_000

/** The claims of an access token, as JSON text. */
export function decodeToken(token: string) {
  const claims = token.split('.')[1]
  if (!claims) throw new Error('The access token has no claims.')
  return atob(claims.replace(/-/g, '+').replace(/_/g, '/'))
}

/** Whether the token ends within a minute. `exp` is in seconds. */
export const isTokenExpired = (exp: unknown) => typeof exp === 'number' && exp * 1000 - MINUTE < Date.now()

/** Whether a new token is due. One that can't be read is left to the server. */
export function isDue(accessToken = '') {
  try {
    return isTokenExpired(JSON.parse(decodeToken(accessToken)).exp)
  } catch {
    return false
  }
}
