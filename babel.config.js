/** A browser has one thread: the copies of worklets for a second one would only weigh the page down. */
const worklets = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
]

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { worklets: !isWeb }]],
    plugins: isWeb ? [worklets] : [],
  }
}
