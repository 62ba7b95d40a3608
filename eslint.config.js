const expo = require('eslint-config-expo/flat')
const { readdirSync } = require('node:fs')

/** The layers of src/, the lowest first. Imports point downwards. */
const layers = [
  ['constants'],
  ['platform'],
  ['design', 'i18n'],
  ['navigation'],
  ['data'],
  ['app'],
  ['features'],
  ['app/shell'],
]

const folder = { app: './src/app/!(shell){,/**}' }

const zones = layers.flatMap((tier, index) =>
  tier.flatMap((layer) =>
    layers
      .slice(index + 1)
      .flat()
      .map((above) => ({
        target: folder[layer] ?? `./src/${layer}`,
        from: `./src/${above}`,
        // Types alone: what the server's records look like may be known everywhere.
        except: above === 'data' ? ['./records.ts'] : [],
        message: `${layer} lies below ${above}.`,
      })),
  ),
)

const betweenFeatures = readdirSync('src/features').map((feature) => ({
  target: `./src/features/${feature}`,
  from: `./src/features/!(${feature})/!(shared){,/**}`,
  message: 'Features share what stands in their folder shared/.',
}))

/** Where platform/ or design/ stands before the toolkit. */
const PLATFORM = {
  paths: [
    {
      name: 'react-native',
      importNames: ['I18nManager', 'Alert', 'Linking', 'Share', 'BackHandler'],
      message: 'platform/ has it.',
    },
    {
      name: 'react-native',
      importNames: ['FlatList', 'ScrollView', 'SectionList'],
      message: 'platform/lists has it.',
    },
    { name: '@react-native-async-storage/async-storage', message: 'platform/storage has it.' },
  ],
}
const FEATURES = {
  paths: [...PLATFORM.paths, { name: 'react-native', importNames: ['Text'], message: 'Use AppText.' }],
  patterns: [
    {
      group: [
        'expo',
        'expo-*',
        '!expo-linear-gradient',
        '@expo/*',
        'lottie-*',
        'react-native-*',
        ...['gesture-handler', 'reanimated', 'safe-area-context', 'tab-view', 'worklets', 'zoom-toolkit'].map(
          (drawing) => `!react-native-${drawing}`,
        ),
      ],
      message: 'Packages for a facility of the device are imported by platform/ alone.',
    },
  ],
}

/** A phone swaps them in Arabic, a browser doesn't. */
const SIDES =
  'Property[key.name=/^(left|right|(margin|padding)(Left|Right)|border(Top|Bottom)?(Left|Right)(Width|Color|Radius))$/][value.type!="ObjectExpression"]'
const ALIGNMENT = 'Property[key.name="textAlign"][value.value=/^(left|right)$/]'

module.exports = [
  ...expo,
  { ignores: ['dist/*', 'android/*', 'ios/*', 'sandbox/demo/*', 'src/Images/*'] },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    rules: {
      'import/no-cycle': 'error',
      // The compiler passes over a component with syntax that it doesn't know, and says nothing.
      'react-hooks/todo': 'error',
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...zones,
            ...betweenFeatures,
            { target: './src', from: './sandbox', except: ['./testing.ts'] },
            {
              target: './src/**/!(older)/!(*.test.*)',
              from: './src/**/older/*',
              message: 'What no screen opens stands in older/, and living code does without it.',
            },
          ],
        },
      ],
    },
  },
  // It registers every screen, and stands above all folders.
  { files: ['src/app/shell/routes.ts'], rules: { 'import/no-restricted-paths': 'off' } },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/platform/**', '**/*.test.ts', '**/*.test.tsx'],
    rules: {
      'no-restricted-imports': ['error', PLATFORM],
      'no-restricted-syntax': [
        'error',
        ...['CallExpression[callee.object.name="StyleSheet"]', 'JSXAttribute[name.name=/style$/i]'].flatMap(
          (place) =>
            [SIDES, ALIGNMENT].map((sides) => ({
              selector: `${place} ${sides}`,
              message: 'Sides are "start" and "end": the app also runs from right to left.',
            })),
        ),
      ],
    },
  },
  {
    files: ['src/features/**/*.ts', 'src/features/**/*.tsx'],
    ignores: ['**/*.test.ts', '**/*.test.tsx'],
    rules: { 'no-restricted-imports': ['error', FEATURES] },
  },
  {
    rules: {
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '#/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: ['builtin'],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  // The journeys' runner reads from an empty pattern that a fixture needs nothing else.
  { files: ['e2e/**'], rules: { 'no-empty-pattern': 'off' } },
  // The type check can't see what `require` returns. Pictures and tables of texts need it.
  {
    files: ['src/{design,i18n,platform}/**', '**/*.test.*', 'test/**', '*.config.js'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
]
