/** Makes Babel treat the tests' code as the app's, React Compiler included. */
const caller = { name: 'metro', bundler: 'metro', platform: 'android', supportsReactCompiler: true }

module.exports = {
  preset: 'jest-expo/android',
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  // Tests of the whole app are slow on a busy machine.
  testTimeout: 180_000,
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '/make/'],
  transform: { '\\.[jt]sx?$': ['babel-jest', { caller }] },
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|immer|@reduxjs|@shopify|react-redux|typesense|lottie-react-native|standard-navigation))',
  ],
}
