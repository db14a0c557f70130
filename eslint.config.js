const expo = require('eslint-config-expo/flat');

const globals = require('globals');

const { plugin } = require('./scripts/houseRules');

const SIDE = '/^(left|right|(margin|padding)(Left|Right)|border(Top|Bottom)?(Left|Right)\\w*)$/';
const sides = { message: 'Left and right belong to the reading direction: use start and end.' };

module.exports = [
  { ignores: ['dist/', 'android/', '.expo/', 'coverage/'] },
  ...expo,
  {
    plugins: { house: plugin },
    rules: {
      'house/imports-go-down': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
    },
  },
  {
    files: ['*.js', 'scripts/**/*.js', 'native/**/*.js'],
    languageOptions: { globals: { ...globals.node, ...globals.jest } },
  },
  {
    files: ['src/**/*.tsx'],
    ignores: ['src/testing/**', '**/*.test.tsx'],
    rules: {
      // What the React compiler can't take, it leaves out without a word: a list then draws all its rows each time.
      'react-hooks/todo': 'error',
      'react-hooks/invariant': 'error',
      'no-restricted-syntax': [
        'error',
        { selector: `JSXAttribute[name.name=${SIDE}]`, ...sides },
        { selector: `ObjectExpression > Property[key.name=${SIDE}]`, ...sides },
      ],
    },
  },
  // The workshop speaks to people through the console, the app through its logger.
  {
    files: ['sandbox/**', 'scripts/**', 'e2e/**', 'bench/**', 'src/logging/logger.ts'],
    rules: { 'no-console': 'off' },
  },
];
