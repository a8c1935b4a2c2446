// Tests of what runs on phones: the exported bundles of iOS and Android, the databases, and the generated projects
// for Xcode and Gradle.
const PHONES = ['ios', 'android'];

/** Runs the tests of stored data in Node.js, but with the driver and the database engine of phones. */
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
  // All other native modules are replaced by their `.node.ts` variants, as in the unit tests.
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
  // Each step has its own timeout. This one only has to be long enough for the longest test on a busy machine.
  testTimeout: 240_000,
  projects: [
    ...PHONES.map((phone) => ({
      displayName: phone,
      rootDir: `${__dirname}/..`,
      testEnvironment: '<rootDir>/phones/support/environment.js',
      testMatch: ['<rootDir>/phones/*.test.ts'],
      globals: { PHONE: phone },
      // Leaves `app.config.js` untransformed: babel-preset-expo would make it read environment variables from a
      // module that exists only in bundles.
      transformIgnorePatterns: ['/node_modules/', 'app.config.js'],
    })),
    database,
    { displayName: 'projects', rootDir: `${__dirname}/..`, roots: ['<rootDir>/phones/projects'] },
  ],
};
