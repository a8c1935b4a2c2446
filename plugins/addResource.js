const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { IOSConfig } = require('expo/config-plugins');

/** Has Xcode put a file or folder that stands beside this module into the app. */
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
