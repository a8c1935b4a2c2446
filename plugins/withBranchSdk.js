const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { addBridgingHeaderImport } = require('@config-plugins/react-native-branch/build/withBranchIOS');
const { withDangerousMod, withXcodeProject } = require('expo/config-plugins');
const addResource = require('./addResource');

/**
 * Imports `RCTBridge` in the bridging header. Without it, the app delegate doesn't compile together with
 * @config-plugins/react-native-branch 13.
 */
const withBridgeImport = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const { platformProjectRoot, projectName } = mod.modRequest;
      const header = join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      writeFileSync(header, addBridgingHeaderImport(readFileSync(header, 'utf8')).contents);
      return mod;
    },
  ]);

/**
 * Adds what the Branch SDK needs in every iOS build. The SDK is always linked, but its own plugin requires a key,
 * which some builds lack. `branch.json` makes the SDK wait until the app's code listens: links that it resolves
 * earlier are lost.
 */
module.exports = (config) =>
  withXcodeProject(withBridgeImport(config), (mod) => addResource(mod, 'branch.json'));
