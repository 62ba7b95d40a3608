/** A browser has one thread: the copies of worklets for a second one would only weigh the page down. */
const worklets = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
]

/** Jest loads screens when they are first used, as Metro does with every import. */
const lazyImports = (path) => path.startsWith('#/features/')

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { worklets: !isWeb, lazyImports }]],
    plugins: isWeb ? [worklets] : [],
  }
}
