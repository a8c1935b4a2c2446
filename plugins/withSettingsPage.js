const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { IOSConfig, withXcodeProject } = require('expo/config-plugins');

const BUNDLE = 'Settings.bundle';

/** Gives the app a page in the Settings app of iOS. It shows the version that each start writes there. */
module.exports = (config) =>
  withXcodeProject(config, (mod) => {
    const { platformProjectRoot, projectName } = mod.modRequest;
    const filepath = `${projectName}/${BUNDLE}`;
    cpSync(join(__dirname, BUNDLE), join(platformProjectRoot, filepath), { recursive: true });
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath,
      groupName: projectName,
      project: mod.modResults,
      isBuildFile: true,
    });
    return mod;
  });
