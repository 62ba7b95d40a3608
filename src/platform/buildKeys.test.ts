import buildKeys from './buildKeys.json'

const SOUND = Object.fromEntries(Object.keys(buildKeys).map((key) => [key, 'https://velmo.example/']))

/** What the build of an app with this environment says. */
function build(environment: Record<string, string | undefined>) {
  const before = process.env
  process.env = { ...before, ...SOUND, TYPESENSE_PROTOCOL: 'https', ...environment }
  try {
    jest.isolateModules(() => require('../../app.config'))
    return 'built'
  } catch (error) {
    return String(error)
  } finally {
    process.env = before
  }
}

test.each([
  [{ BASE_URL: undefined }, 'BASE_URL'],
  [{ LONG_CACHE_URL: 'http://velmo.example/' }, 'LONG_CACHE_URL'],
  [{ TYPESENSE_PROTOCOL: 'http' }, 'TYPESENSE_PROTOCOL'],
  [{ WEB_DOMAIN: '' }, 'WEB_DOMAIN'],
])('a production build with %j is refused for %s', (keys, named) => {
  expect(build({ ENVIRONMENT: 'Production', ...keys })).toMatch(new RegExp(`Error.* ${named}\\.`))
  expect(build({ ENVIRONMENT: 'staging', ...keys })).toBe('built')
  expect(build({ ENVIRONMENT: 'Production' })).toBe('built')
})
