const PREFIX = 'EXPO_PUBLIC_';

/** Opens the links of the Branch service in the app, in builds that have a key for the service. */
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

/** Returns the declaration about encryption. Without it, App Store Connect asks for one at each upload. */
function getEncryptionConfig() {
  const value = process.env.USES_NON_EXEMPT_ENCRYPTION;
  return value ? { usesNonExemptEncryption: value === 'true' } : {};
}

// Phones read the build's settings from `extra`, through expo-constants. The browser's bundle contains the same
// variables.
module.exports = ({ config }) =>
  withBranchLinks({
    ...config,
    // The path of the file that names the Firebase project for push messages.
    android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE },
    ios: { ...config.ios, config: getEncryptionConfig() },
    plugins: [
      ...(config.plugins ?? []),
      [
        'expo-build-properties',
        {
          // The sandbox uses plain HTTP. iOS allows that on the local network, Android only with this setting.
          android: { usesCleartextTraffic: Boolean(process.env.EXPO_PUBLIC_SANDBOX_URL) },
          // Without scenes, iOS terminates apps that were built with Xcode 27. Remove with Expo 58, which always uses
          // scenes.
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
