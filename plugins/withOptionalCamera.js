const { withAndroidManifest } = require('expo/config-plugins');

/** What the right to use the camera would otherwise demand of a phone or tablet. */
const FEATURES = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Has the store offer the app to devices without a camera, too. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    mod.modResults.manifest['uses-feature'] = FEATURES.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    return mod;
  });
