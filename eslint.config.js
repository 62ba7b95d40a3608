const expo = require('eslint-config-expo/flat')

/** Imports point downwards through these layers of src/. */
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
        { zones: [...zones, { target: './src', from: './sandbox', except: ['./testing.ts'] }] },
      ],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/platform/**', '**/*.test.ts', '**/*.test.tsx'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['I18nManager', 'Alert', 'Linking', 'Share', 'BackHandler'],
            },
            { name: '@react-native-async-storage/async-storage' },
          ],
        },
      ],
    },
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
  // Screens and tables of texts are required when they are first used.
  {
    files: ['src/**', 'test/**', '*.config.js'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
]
