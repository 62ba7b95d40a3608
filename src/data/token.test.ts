import { decodeToken, isTokenExpired } from './token'

test('the claims of a token are read, whatever its letters', () => {
  const claims = '{"exp":1,"name":"??>>~~"}'
  const segment = Buffer.from(claims).toString('base64url')
  expect(segment).toMatch(/[-_]/)
  expect(decodeToken(`h.${segment}.s`)).toBe(claims)
  expect(() => decodeToken('no token')).toThrow()
  expect(() => decodeToken('h.*.s')).toThrow()
})

test('a token counts as expired from a minute before its end', () => {
  jest.useFakeTimers({ now: 1_000_000_000 })
  expect(isTokenExpired(1_000_060)).toBe(false)
  expect(isTokenExpired(1_000_059)).toBe(true)
  expect(isTokenExpired(undefined)).toBe(false)
  jest.useRealTimers()
})
