const untransformed = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  '@react-native/.*',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@shopify/.*',
  '@gorhom/.*',
  '@sentry/react-native',
  'standard-navigation',
].join('|');

/** What runs in the app: drawn and tried as on the phone, with the stand-ins of `src/platform`. */
const app = {
  displayName: 'app',
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src'],
  setupFiles: ['<rootDir>/jest.setup.js'],
  resolver: 'react-native-worklets/jest/resolver',
  moduleNameMapper: {
    '^@/platform/([\\w-]+)$': '<rootDir>/src/platform/$1/index.ts',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^\\./standInKey$': '<rootDir>/src/config/standInKey.ts',
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(.pnpm|${untransformed}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

/** What runs in Node: the local services and the workshop's own tools. */
const services = {
  displayName: 'services',
  testEnvironment: 'node',
  testMatch: ['**/*.test.ts'],
  roots: ['<rootDir>/sandbox', '<rootDir>/scripts'],
  transform: { '\\.[jt]sx?$': 'babel-jest' },
};

module.exports = { projects: [app, services] };
