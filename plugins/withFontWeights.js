const { withMainApplication } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const NEXT = '    loadReactNative(this)';

const KOTLIN = `    com.facebook.react.common.assets.ReactFontManager.getInstance()
      .addCustomFont("Roboto", android.graphics.Typeface.DEFAULT)
`;

/**
 * Registers Roboto, the font in src/theme/typography.ts, so that it is available in every weight. For unregistered
 * fonts, React Native 0.86 supports only regular and bold.
 */
module.exports = (config) =>
  withMainApplication(config, (mod) => {
    replaceIn(mod.modResults, NEXT, KOTLIN + NEXT);
    return mod;
  });
