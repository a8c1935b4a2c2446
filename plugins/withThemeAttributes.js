const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const ATTRIBUTES = [
  // Since version 15, Android wraps lines by the bounds of their glyphs. React Native 0.86 measures texts by the
  // glyphs' advances, so the last word could wrap to a line that is cut off.
  { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' },
  // Some phones in dark mode, such as Xiaomi's, invert the colors of apps that allow it. Scanners can't read an inverted
  // QR code.
  { name: 'android:forceDarkAllowed', value: 'false', targetApi: '29' },
];

/** Sets attributes of the theme of the Android app. */
module.exports = (config) =>
  withAndroidStyles(config, (mod) => {
    for (const attribute of ATTRIBUTES) {
      assignStylesValue(mod.modResults, { add: true, parent: getAppThemeGroup(), ...attribute });
    }
    return mod;
  });
