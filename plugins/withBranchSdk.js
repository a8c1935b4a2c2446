const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { addBridgingHeaderImport } = require('@config-plugins/react-native-branch/build/withBranchIOS');
const { withDangerousMod, withXcodeProject } = require('expo/config-plugins');
const addResource = require('./addResource');

/** The app delegate doesn't compile beside the service's adapter without this import. */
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
 * What every build for iOS needs of the Branch service, whose adapter is linked into it with and without a key. The
 * service's own plugin needs the key. On iOS nobody keeps a link that is resolved before the app's code listens, so
 * `branch.json` has the service wait for it.
 */
module.exports = (config) =>
  withXcodeProject(withBridgeImport(config), (mod) => addResource(mod, 'branch.json'));
