const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const IS_LIVE = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const WANTS_LIVE = 'options.mediaTypes.contains(.livePhotos)';

const PATCHES = [
  // On iOS 27.1, the app crashes when the picker asks a chosen photo whether it is a live photo. The patched picker
  // first checks whether the app has requested live photos, which it never does.
  {
    name: 'MediaHandler.swift',
    expected: `${IS_LIVE} && ${WANTS_LIVE}`,
    replacement: `${WANTS_LIVE} && ${IS_LIVE}`,
  },
  // The picker looks for a view controller in the application's window, and may find none in an app with scenes. It
  // now uses the scene's window.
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

/** Patches expo-image-picker 57 in `node_modules`. Remove this plugin with Expo 58, which has its own fixes. */
function patchImagePicker() {
  for (const { name, expected, replacement } of PATCHES) {
    const path = require.resolve(`expo-image-picker/ios/${name}`);
    const contents = readFileSync(path, 'utf8');
    const file = { path, contents };
    replaceIn(file, expected, replacement);
    if (file.contents === contents) continue;
    // Replaces the file instead of writing to it: other copies of the packages may be hard links to the same file.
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

// `npm install` restores the original sources, and then runs this file. Existing iOS projects compile these sources,
// too. An error is only a warning here, since nothing else needs the patches.
if (require.main === module) {
  try {
    patchImagePicker();
  } catch ({ message }) {
    console.warn(
      `No project can be generated for iOS, since plugins/withImagePickerPatch.js fails: ${message}`,
    );
  }
}
