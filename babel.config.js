/** A browser runs worklets on its only thread, so the bundle needs no copies of them for the UI thread. */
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
