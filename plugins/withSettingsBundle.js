const { withXcodeProject } = require('expo/config-plugins');
const addResource = require('./addResource');

/**
 * Adds a page for the app to the iOS Settings app. It shows the app's version, which each start of the app updates.
 */
module.exports = (config) => withXcodeProject(config, (mod) => addResource(mod, 'Settings.bundle'));
