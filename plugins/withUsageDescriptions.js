const { readdirSync } = require('node:fs');
const { basename, join } = require('node:path');
const { IOSConfig, withInfoPlist, withXcodeProject } = require('expo/config-plugins');

const CATALOGUES = join(__dirname, '../src/localization/catalogues');

function readUsageTexts(locale) {
  const texts = require(join(CATALOGUES, locale));
  const { NSCameraUsageDescription, NSMicrophoneUsageDescription, NSPhotoLibraryUsageDescription } = texts;
  return {
    NSCameraUsageDescription,
    // A web page's file input can let the user record a video. iOS terminates an app that then uses the microphone
    // without this text.
    NSMicrophoneUsageDescription,
    NSPhotoLibraryUsageDescription,
    // The share sheet offers to save a shared picture.
    NSPhotoLibraryAddUsageDescription: NSPhotoLibraryUsageDescription,
  };
}

/** Returns the texts by locale. If a language has only one catalogue, all its countries use it. */
function readTranslations() {
  const files = readdirSync(CATALOGUES).filter((file) => file.endsWith('.json'));
  const locales = files.map((file) => basename(file, '.json'));
  return Object.fromEntries(
    locales.map((locale) => {
      const [language] = locale.split('-');
      const isOnly = locales.filter((other) => other.startsWith(`${language}-`)).length === 1;
      return [isOnly ? language : locale, readUsageTexts(locale)];
    }),
  );
}

/** Sets the texts with which iOS asks for access to the camera, the microphone and the photos, in all languages. */
module.exports = (config) =>
  withXcodeProject(
    withInfoPlist(config, (mod) => {
      Object.assign(mod.modResults, readUsageTexts('en-US'));
      return mod;
    }),
    async (mod) => {
      const project = { projectRoot: mod.modRequest.projectRoot, project: mod.modResults };
      mod.modResults = await IOSConfig.Locales.setLocalesAsync({ locales: readTranslations() }, project);
      return mod;
    },
  );
