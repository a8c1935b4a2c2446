const { withAndroidManifest } = require('expo/config-plugins');

const NAME = 'android.permission.WRITE_EXTERNAL_STORAGE';

/**
 * Limits this permission to Android 9 and older, where react-native-webview needs it to save files. Some libraries also
 * request it for later versions, where nothing needs it.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const others = (manifest['uses-permission'] ?? []).filter(({ $ }) => $['android:name'] !== NAME);
    const permission = { 'android:name': NAME, 'android:maxSdkVersion': '28', 'tools:node': 'replace' };
    manifest['uses-permission'] = [...others, { $: permission }];
    return mod;
  });
