/** The outside services' packages and the build keys that turn them on. Those without theirs aren't linked. */
const KEYS = {
  'mixpanel-react-native': ['MIXPANEL_KEY'],
  'react-native-adjust': ['ADJUST_APP_TOKEN'],
  'react-native-freshchat-sdk': ['FRESHCHAT_APP_ID'],
  ...Object.fromEntries(
    ['app', 'analytics', 'crashlytics', 'messaging', 'perf', 'remote-config'].map((name) => [
      `@react-native-firebase/${name}`,
      ['FIREBASE_ANDROID', 'FIREBASE_IOS'],
    ]),
  ),
}

const unlinked = { platforms: { android: null, ios: null } }

module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(KEYS)
      .filter(([, keys]) => !keys.every((key) => process.env[key]))
      .map(([name]) => [name, unlinked]),
  ),
}
