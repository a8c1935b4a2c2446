const { AndroidConfig } = require('expo/config-plugins');

/** A release is checked together with all its libraries, for which the memory that Expo's template grants is too small. */
module.exports = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin(
  [{ propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m' }],
  'withGradleMemory',
);
