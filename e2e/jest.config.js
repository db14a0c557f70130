module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/e2e'],
  globalSetup: '<rootDir>/e2e/prepare.ts',
  testEnvironment: 'node',
  testTimeout: 60_000,
  transform: { '\\.[jt]sx?$': 'babel-jest' },
};
