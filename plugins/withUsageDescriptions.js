const { readdirSync } = require('node:fs');
const { basename, join } = require('node:path');
const { IOSConfig, withInfoPlist, withXcodeProject } = require('expo/config-plugins');

const CATALOGUES = join(__dirname, '../src/localization/catalogues');

function readUsageTexts(locale) {
  const texts = require(join(CATALOGUES, locale));
  const { NSCameraUsageDescription, NSMicrophoneUsageDescription, NSPhotoLibraryUsageDescription } = texts;
  return {
    NSCameraUsageDescription,
    // A web page may ask for a video, and iOS ends an app that films without this text.
    NSMicrophoneUsageDescription,
    NSPhotoLibraryUsageDescription,
    // The share sheet offers to save an attached picture.
    NSPhotoLibraryAddUsageDescription: NSPhotoLibraryUsageDescription,
  };
}

/** The only catalogue of a language serves all its countries. */
function readTranslations() {
  const locales = readdirSync(CATALOGUES).map((file) => basename(file, '.json'));
  return Object.fromEntries(
    locales.map((locale) => {
      const [language] = locale.split('-');
      const isOnly = locales.filter((other) => other.startsWith(`${language}-`)).length === 1;
      return [isOnly ? language : locale, readUsageTexts(locale)];
    }),
  );
}

/** Gives iOS the catalogues' words for why the app asks for the camera, the microphone and the photos. */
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
