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

module.exports = {
  rootDir: '..',
  globalSetup: '<rootDir>/phones/support/globalSetup.ts',
  globalTeardown: '<rootDir>/phones/support/globalTeardown.ts',
  // The first step compiles the whole app.
  testTimeout: 240_000,
  projects: [
    ...PHONES.map(asPhone),
    { displayName: 'projects', rootDir: `${__dirname}/..`, roots: ['<rootDir>/phones/projects'] },
  ],
};
