const { withAndroidManifest } = require('expo/config-plugins');

const NAME = 'android.permission.WRITE_EXTERNAL_STORAGE';

/**
 * Up to Android 9 the camera's library takes no photo without this permission, and the web view saves no file. The
 * libraries ask for it on later versions, too, where nothing needs it.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const others = (manifest['uses-permission'] ?? []).filter(({ $ }) => $['android:name'] !== NAME);
    const permission = { 'android:name': NAME, 'android:maxSdkVersion': '28', 'tools:node': 'replace' };
    manifest['uses-permission'] = [...others, { $: permission }];
    return mod;
  });
