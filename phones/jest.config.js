// The bundles of the last export, each as its phone runs it; what the app stores; and the projects for Xcode and Gradle.
const PHONES = ['ios', 'android'];

/** What the app stores, tested in plain Node on the phones' own driver and database engine. */
const database = {
  displayName: 'database',
  rootDir: `${__dirname}/..`,
  testMatch: [
    '<rootDir>/src/{account,database,replication}/**/*.test.ts',
    '<rootDir>/src/platform/{documentDatabase/documents,storage/databasePasswords}.test.ts',
    '<rootDir>/phones/database/*.test.ts',
  ],
  roots: ['<rootDir>/src', '<rootDir>/phones/database'],
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  setupFiles: ['<rootDir>/scripts/jestSetup.ts'],
  // All else is what Node has, as in the unit tests.
  moduleFileExtensions: ['node.ts', 'web.ts', 'ts', 'tsx', 'js', 'mjs', 'cjs', 'json', 'node'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^\\./driver(\\.node)?$': '<rootDir>/src/platform/documentDatabase/driver.ts',
    '^@op-engineering/op-sqlite$': '<rootDir>/node_modules/@op-engineering/op-sqlite/lib/module/index.js',
    '^(react-native|expo-file-system)$': '<rootDir>/phones/database/$1.ts',
  },
  transformIgnorePatterns: ['/node_modules/(?!@op-engineering/)'],
};

module.exports = {
  rootDir: '..',
  globalSetup: '<rootDir>/phones/support/globalSetup.ts',
  globalTeardown: '<rootDir>/phones/support/globalTeardown.ts',
  // Each step has its own limit; this one only has to hold the longest road on a busy machine.
  testTimeout: 240_000,
  projects: [
    ...PHONES.map((phone) => ({
      displayName: phone,
      rootDir: `${__dirname}/..`,
      testEnvironment: '<rootDir>/phones/support/environment.js',
      testMatch: ['<rootDir>/phones/*.test.ts'],
      globals: { PHONE: phone },
      // Expo's preset would have the app's configuration read its variables from a module for bundles.
      transformIgnorePatterns: ['/node_modules/', 'app.config.js'],
    })),
    database,
    { displayName: 'projects', rootDir: `${__dirname}/..`, roots: ['<rootDir>/phones/projects'] },
  ],
};
