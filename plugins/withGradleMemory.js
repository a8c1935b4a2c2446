const { AndroidConfig } = require('expo/config-plugins');

/**
 * Gives Gradle more memory than Expo's template does. A release build needs it, since it also checks all libraries.
 */
module.exports = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin(
  [{ propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m' }],
  'withGradleMemory',
);
