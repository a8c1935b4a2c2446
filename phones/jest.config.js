// The app as each phone runs it: its own modules and the libraries' are real, only native code is replaced.
const PHONES = ['ios', 'android'];

/** Packages that come uncompiled, besides those that Expo's preset knows. */
const UNCOMPILED = ['@op-engineering', '@shopify'];

const asPhone = (phone) => {
  const { watchPlugins, ...preset } = require(`jest-expo/${phone}/jest-preset`);
  const [reactNative, ...expo] = preset.setupFiles;
  return {
    ...preset,
    rootDir: `${__dirname}/..`,
    roots: ['<rootDir>/phones'],
    testMatch: ['<rootDir>/phones/*.test.{ts,tsx}'],
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      '^@/(.*)$': '<rootDir>/src/$1',
      // As Metro answers them.
      '^react-native-url-polyfill': '<rootDir>/scripts/standIns/urlPolyfill.js',
      '^pubnub$': 'pubnub/lib/react_native',
    },
    transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
      pattern.replace('(?!(', `(?!(${UNCOMPILED.join('|')}|`),
    ),
    testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
    testEnvironmentOptions: { customExportConditions: ['require', 'react-native'] },
    setupFiles: [reactNative, '<rootDir>/phones/native/engine.ts', ...expo],
    setupFilesAfterEnv: ['<rootDir>/phones/native/index.ts'],
  };
};

/** What the app stores, tested in plain Node on the phones' own driver and database engine. */
const database = {
  displayName: 'database',
  rootDir: `${__dirname}/..`,
  testMatch: [
    '<rootDir>/src/{account,database,replication}/**/*.test.ts',
    '<rootDir>/src/platform/{documents/documents,storage/secureStorage}.test.ts',
    '<rootDir>/phones/database/*.test.ts',
  ],
  roots: ['<rootDir>/src', '<rootDir>/phones/database'],
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  setupFiles: ['<rootDir>/scripts/jestSetup.ts'],
  // All else is what Node has, as in the unit tests.
  moduleFileExtensions: ['node.ts', 'web.ts', 'ts', 'tsx', 'js', 'mjs', 'cjs', 'json', 'node'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^\\./driver(\\.node)?$': '<rootDir>/src/platform/documents/driver.ts',
    '^@op-engineering/op-sqlite$': '<rootDir>/node_modules/@op-engineering/op-sqlite/lib/module/index.js',
    '^(react-native|expo-file-system)$': '<rootDir>/phones/database/$1.ts',
  },
  transformIgnorePatterns: ['/node_modules/(?!@op-engineering/)'],
};

module.exports = {
  rootDir: '..',
  globalSetup: '<rootDir>/phones/support/globalSetup.ts',
  globalTeardown: '<rootDir>/phones/support/globalTeardown.ts',
  // The first step compiles the whole app.
  testTimeout: 240_000,
  projects: [
    ...PHONES.map(asPhone),
    database,
    { displayName: 'projects', rootDir: `${__dirname}/..`, roots: ['<rootDir>/phones/projects'] },
  ],
};
