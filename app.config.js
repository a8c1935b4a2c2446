const PREFIX = 'EXPO_PUBLIC_';

/** Has the phones hand the links of the Branch service to the app, in a build that has a key for it. */
function withBranchLinks(config) {
  const { EXPO_PUBLIC_BRANCH_KEY: apiKey, EXPO_PUBLIC_BRANCH_DOMAINS: domains = '' } = process.env;
  if (!apiKey) return config;
  const hosts = domains.match(/\S+/g) ?? [];
  const links = hosts.map((host) => ({
    action: 'VIEW',
    autoVerify: true,
    category: ['BROWSABLE', 'DEFAULT'],
    data: { scheme: 'https', host },
  }));
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: hosts.map((host) => `applinks:${host}`) },
    android: { ...config.android, intentFilters: links },
    plugins: [
      ...config.plugins,
      ['@config-plugins/react-native-branch', { apiKey, iosUniversalLinkDomains: hosts }],
    ],
  };
}

/** App Store Connect asks at each upload of a build that doesn't say it. */
function getEncryptionConfig() {
  const value = process.env.USES_NON_EXEMPT_ENCRYPTION;
  return value ? { usesNonExemptEncryption: value === 'true' } : {};
}

// Phones read the build's settings from the native shell. The browser, which has none, reads the same
// variables from its bundle.
module.exports = ({ config }) =>
  withBranchLinks({
    ...config,
    // Names the Firebase project that sends this build's push messages.
    android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE },
    ios: { ...config.ios, config: getEncryptionConfig() },
    plugins: [
      ...(config.plugins ?? []),
      [
        'expo-build-properties',
        {
          // The sandbox speaks plain HTTP. iOS allows that on the machine itself; Android has to be told.
          android: { usesCleartextTraffic: Boolean(process.env.EXPO_PUBLIC_SANDBOX_URL) },
          // iOS ends an app without it that was built with Xcode 27.
          ios: { enableSceneSupport: true },
        },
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
