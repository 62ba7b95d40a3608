const CACHES = { SHORT_CACHE_URL: 'https://short/', DEFAULT_URL: 'https://direct/' }

function build(keys: Record<string, string>): typeof import('./url') {
  jest.resetModules()
  jest.doMock('expo-constants', () => ({ expoConfig: { extra: { ...CACHES, ...keys } } }))
  return require('./url')
}

test.each([
  ['Production', 'SHORT', 'https://short/'],
  ['PRODUCTION', 'DEFAULT', 'https://direct/'],
  ['Production', 'LONG', 'https://direct/'], // no address was given for it
  ['Staging', 'SHORT', 'https://direct/'],
  ['', 'SHORT', 'https://direct/'],
] as const)('a %s build reads %s from %s', (ENVIRONMENT, tier, base) => {
  const { getUrl, Backend } = build({ ENVIRONMENT })
  expect(getUrl(tier, Backend.V2API, 'setting')).toBe(`${base}api-v2/rest/api/v1/setting`)
  expect(getUrl(tier, Backend.MICROSERVICE, 'homepage/data')).toBe(`${base}homepage/data`)
})
