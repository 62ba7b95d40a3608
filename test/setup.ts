// Swaps packages that need a device, and two of the app's own platform modules, for mocks, then
// prepares the test libraries. A factory runs when its module is first required, so the mocks are
// registered before the requires below.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => require('./measureLayout'))
jest.mock('expo-notifications', () => require('./notifications'))
jest.mock('expo-secure-store', () => require('./secureStore'))
jest.mock('#/platform/filePart', () => require('./filePart'))
require('react-native-reanimated').setUpTests()
// Here `waitFor` and the `findBy` queries give up after 30 seconds.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 30_000 })
require('./printElements')
