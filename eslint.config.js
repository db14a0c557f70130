const expo = require('eslint-config-expo/flat');

const globals = require('globals');

const { plugin } = require('./scripts/houseRules');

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
    files: ['*.js', 'scripts/**/*.js'],
    languageOptions: { globals: { ...globals.node, ...globals.jest } },
  },
  // The workshop speaks to people through the console, the app through its logger.
  {
    files: ['sandbox/**', 'scripts/**', 'e2e/**', 'bench/**', 'src/logging/logger.ts'],
    rules: { 'no-console': 'off' },
  },
];
