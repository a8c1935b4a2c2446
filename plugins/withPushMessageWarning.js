const { WarningAggregator, withDangerousMod } = require('expo/config-plugins');

/**
 * Warns about an Android project without Firebase. It can still be built, but its builds get no push messages. As a
 * mod, it only runs when the project is generated.
 */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      if (!mod.android.googleServicesFile && !process.env.EXPO_PUBLIC_SANDBOX_URL) {
        WarningAggregator.addWarningAndroid(
          'GOOGLE_SERVICES_FILE',
          'not set, so this build gets no push messages. The name has no prefix EXPO_PUBLIC_.',
        );
      }
      return mod;
    },
  ]);
