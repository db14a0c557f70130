// Far from Greenwich, so that a date in the wrong time zone shows.
process.env.TZ = 'America/New_York';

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

const { transform } = require('jest-expo/android/jest-preset');
const [transformer, options] = transform['\\.[jt]sx?$'];

/** What runs in the app: drawn and tried as on the phone, with the stand-ins of `src/platform`. */
const app = {
  displayName: 'app',
  preset: 'jest-expo/android',
  testEnvironment: '<rootDir>/src/testing/environment.js',
  roots: ['<rootDir>/src'],
  testPathIgnorePatterns: ['/node_modules/', '\\.drawing\\.test\\.tsx$'],
  setupFiles: ['<rootDir>/jest.setup.js'],
  resolver: 'react-native-worklets/jest/resolver',
  moduleNameMapper: {
    '^@/platform/([\\w-]+)$': '<rootDir>/src/platform/$1/index.ts',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^\\./standInKey$': '<rootDir>/src/config/standInKey.ts',
  },
  transform: {
    '/index\\.android\\.ts$': [transformer, { ...options, plugins: ['./src/testing/requireOnDemand.js'] }],
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(.pnpm|${untransformed}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

/** What the canvas draws, as a picture, by the canvas's own code. */
const drawings = {
  ...app,
  displayName: 'drawings',
  preset: 'jest-expo/web',
  testEnvironment: 'node',
  setupFiles: [...app.setupFiles, '<rootDir>/src/testing/loadCanvas.js'],
  testMatch: ['**/*.drawing.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/'],
  moduleNameMapper: {
    '^@shopify/react-native-skia$': '<rootDir>/node_modules/@shopify/react-native-skia/lib/commonjs/index.js',
    ...app.moduleNameMapper,
  },
  transform: { '\\.ttf$': '<rootDir>/src/testing/fontBytes.js', ...require('jest-expo/web/jest-preset').transform },
  transformIgnorePatterns: [...app.transformIgnorePatterns, '/node_modules/@shopify/react-native-skia/'],
};

/** What runs in Node: the local services and the workshop's own tools. */
const services = {
  displayName: 'services',
  testEnvironment: 'node',
  testMatch: ['**/*.test.ts'],
  roots: ['<rootDir>/sandbox', '<rootDir>/scripts'],
  transform: { '\\.[jt]sx?$': 'babel-jest' },
};

// A busy machine takes its time.
module.exports = { projects: [app, drawings, services], testTimeout: 30_000 };
