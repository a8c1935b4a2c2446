const PREFIX = 'EXPO_PUBLIC_';

// Phones read the build's settings from the native shell. The browser, which has none, reads the same
// variables from its bundle.
module.exports = ({ config }) => ({
  ...config,
  plugins: [
    ...(config.plugins ?? []),
    // The sandbox speaks plain HTTP. iOS allows that on the machine itself; Android has to be told.
    [
      'expo-build-properties',
      { android: { usesCleartextTraffic: Boolean(process.env.EXPO_PUBLIC_SANDBOX_URL) } },
    ],
  ],
  extra: {
    ...config.extra,
    buildSettings: {
      ...Object.fromEntries(
        Object.entries(process.env)
          .filter(([name]) => name.startsWith(PREFIX))
          .map(([name, value]) => [name.slice(PREFIX.length), value]),
      ),
      VERSION: config.version,
      DISPLAY_NAME: config.name,
    },
  },
});
