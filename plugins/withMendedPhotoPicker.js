const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const IS_LIVE = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const WANTS_LIVE = 'options.mediaTypes.contains(.livePhotos)';

/**
 * The picker asks each chosen photo whether it is a live one, which ends the app on iOS 27.1. The app never wants
 * those, so it is enough to look at that first. Expo 58 has a mend of its own: remove this plugin with it.
 */
function mend() {
  const path = require.resolve('expo-image-picker/ios/MediaHandler.swift');
  const contents = readFileSync(path, 'utf8');
  const file = { path, contents };
  replaceIn(file, `${IS_LIVE} && ${WANTS_LIVE}`, `${WANTS_LIVE} && ${IS_LIVE}`);
  if (file.contents === contents) return;
  // Other copies of the packages may share the file by hard links, so it is replaced rather than written to.
  writeFileSync(`${path}.new`, file.contents);
  renameSync(`${path}.new`, path);
}

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      mend();
      return mod;
    },
  ]);

// A new installation brings the old file back, also beneath projects that were generated before. Only those who
// generate projects need it mended.
if (require.main === module) {
  try {
    mend();
  } catch ({ message }) {
    console.warn(
      `No project can be generated for iOS, since plugins/withMendedPhotoPicker.js fails: ${message}`,
    );
  }
}
