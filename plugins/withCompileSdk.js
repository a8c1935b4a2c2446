const { withProjectBuildGradle } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const NEXT = 'apply plugin: "expo-root-project"';

const GROOVY = `subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.androidComponents.finalizeDsl { it.compileSdk = rootProject.ext.compileSdkVersion }
  }
}

`;

/**
 * Compiles every library against the app's version of the Android SDK. mixpanel-react-native 3 declares an older
 * version, for which Gradle rejects the dependencies of React Native.
 */
module.exports = (config) =>
  withProjectBuildGradle(config, (mod) => {
    replaceIn(mod.modResults, NEXT, GROOVY + NEXT);
    return mod;
  });
