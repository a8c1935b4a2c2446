const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const ATTRIBUTES = {
  // After a new installation, a backup would restore the preferences of the Branch SDK. It would then take the app for
  // an old one, and not look for the link that has led to the installation.
  'android:allowBackup': 'false',
  // Keeps the app's layout from left to right on phones in Arabic or Hebrew, which the app isn't translated into. From
  // version 0.88, React Native would mirror it there, but not the images: pins would be at wrong places of a floor plan.
  'android:supportsRtl': 'false',
};

/** Sets attributes of the Android app in its manifest. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$, ATTRIBUTES, {
      // Without this, the build would fail if the manifest of a library has other values.
      'tools:replace': Object.keys(ATTRIBUTES).join(),
    });
    return mod;
  });
