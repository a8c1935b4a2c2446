const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { IOSConfig } = require('expo/config-plugins');

/** Copies a file or folder from this folder into the iOS project, and adds it to the app's resources. */
module.exports = (mod, name) => {
  const { platformProjectRoot, projectName } = mod.modRequest;
  const filepath = `${projectName}/${name}`;
  cpSync(join(__dirname, name), join(platformProjectRoot, filepath), { recursive: true });
  IOSConfig.XcodeUtils.addResourceFileToGroup({
    filepath,
    groupName: projectName,
    project: mod.modResults,
    isBuildFile: true,
  });
  return mod;
};
