// Whole-app tests: the exported app in Chromium, with the sandbox as its services. Test files run in parallel, each
// with its own browser and sandbox.
module.exports = {
  rootDir: '..',
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  globalSetup: '<rootDir>/e2e/support/globalSetup.ts',
  globalTeardown: '<rootDir>/e2e/support/globalTeardown.ts',
  // A browser keeps more than one core busy.
  maxWorkers: '50%',
  // Each step has its own timeout. This one only has to be long enough for the longest test on a busy machine.
  testTimeout: 300_000,
};
