const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** A keyboard that falls asleep or wakes up, and another size for texts, which React Native lays out anew by itself. */
const CHANGES = ['navigation', 'fontScale'];

/** Android would create the activity anew for these, and with it all screens: what was typed there would be lost. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const known = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...known, ...CHANGES])].join('|');
    return mod;
  });
