const { withMainApplication } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const NEXT = '    loadReactNative(this)';

const KOTLIN = `    com.facebook.react.common.assets.ReactFontManager.getInstance()
      .addCustomFont("Roboto", android.graphics.Typeface.DEFAULT)
`;

/**
 * React Native asks Android for a font's name only in regular and bold. One that it was given it has in every weight.
 * The name is that of src/theme/typography.ts.
 */
module.exports = (config) =>
  withMainApplication(config, (mod) => {
    replaceIn(mod.modResults, NEXT, KOTLIN + NEXT);
    return mod;
  });
