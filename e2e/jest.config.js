// Whole-app tests: the exported app in Chromium, against the sandbox. Files run side by side, each with a
// browser and a sandbox of its own.
module.exports = {
  rootDir: '..',
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  globalSetup: '<rootDir>/e2e/support/globalSetup.ts',
  globalTeardown: '<rootDir>/e2e/support/globalTeardown.ts',
  // A browser keeps more than one core busy.
  maxWorkers: '50%',
  // Each step has its own limit; this one only has to hold the longest road on a busy machine.
  testTimeout: 300_000,
};
