module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/e2e'],
  testEnvironment: 'node',
  testTimeout: 60_000,
  transform: { '\\.[jt]sx?$': 'babel-jest' },
};
