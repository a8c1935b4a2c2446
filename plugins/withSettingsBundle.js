const { withXcodeProject } = require('expo/config-plugins');
const addResource = require('./addResource');

/** Gives the app a page in the Settings app of iOS. It shows the version that each start writes there. */
module.exports = (config) => withXcodeProject(config, (mod) => addResource(mod, 'Settings.bundle'));
