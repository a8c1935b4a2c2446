const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Changes that React Native handles itself. `navigation` changes when a hardware keyboard connects or disconnects, and
 * `fontScale` when the user selects another font size.
 */
const CHANGES = ['navigation', 'fontScale'];

/**
 * Keeps the activity on these changes. Otherwise, Android would recreate it with all its screens, and typed text
 * would be lost.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const known = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...known, ...CHANGES])].join('|');
    return mod;
  });
