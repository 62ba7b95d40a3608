/*
 * Checks the round trip through JSON and the three ways to end at the fallback.
 */
import { asyncRead, asyncWrite, writeText } from './storage'

test('a value comes back as it was kept, and nothing readable gives the fallback', async () => {
  await asyncWrite('kept', { a: [1, true] })
  expect(await asyncRead('kept', null)).toEqual({ a: [1, true] })

  // Cut off in the middle, so parsing throws; an empty or missing text never reaches the parser.
  await writeText('broken', '{"a":')
  await writeText('empty', '')
  expect(await asyncRead('broken', 'x')).toBe('x')
  expect(await asyncRead('empty', 'x')).toBe('x')
  expect(await asyncRead('missing', 'x')).toBe('x')
})
