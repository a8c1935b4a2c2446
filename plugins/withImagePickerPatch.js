const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const IS_LIVE = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const WANTS_LIVE = 'options.mediaTypes.contains(.livePhotos)';

const PATCHES = [
  // The picker asks each chosen photo whether it is a live one, which ends the app on iOS 27.1. The app never wants
  // those, so it is enough to look at that first.
  {
    name: 'MediaHandler.swift',
    expected: `${IS_LIVE} && ${WANTS_LIVE}`,
    replacement: `${WANTS_LIVE} && ${IS_LIVE}`,
  },
  // It may find no screen to open on, since it looks for the application's window rather than the scene's.
  {
    name: 'ImagePickerModule.swift',
    expected: `    guard let currentViewController = self.appContext?.utilities?.currentViewController() else {`,
    replacement: `    var presenter = SceneGeometry.keyWindow()?.rootViewController
    while let presented = presenter?.presentedViewController, !presented.isBeingDismissed {
      presenter = presented
    }
    guard let currentViewController = presenter else {`,
  },
];

/** Expo 58 has mends of its own: remove this plugin with it. */
function patchImagePicker() {
  for (const { name, expected, replacement } of PATCHES) {
    const path = require.resolve(`expo-image-picker/ios/${name}`);
    const contents = readFileSync(path, 'utf8');
    const file = { path, contents };
    replaceIn(file, expected, replacement);
    if (file.contents === contents) continue;
    // Other copies of the packages may share the file by hard links, so it is replaced rather than written to.
    writeFileSync(`${path}.new`, file.contents);
    renameSync(`${path}.new`, path);
  }
}

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      patchImagePicker();
      return mod;
    },
  ]);

// A new installation brings the old files back, also beneath projects that were generated before. Only those who
// generate projects need them mended.
if (require.main === module) {
  try {
    patchImagePicker();
  } catch ({ message }) {
    console.warn(
      `No project can be generated for iOS, since plugins/withImagePickerPatch.js fails: ${message}`,
    );
  }
}
