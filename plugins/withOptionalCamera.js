const { withAndroidManifest } = require('expo/config-plugins');

/** Hardware that Android requires by default if an app requests the camera permission. */
const FEATURES = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Makes the app available in the store for devices without a camera, too. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    mod.modResults.manifest['uses-feature'] = FEATURES.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    return mod;
  });
