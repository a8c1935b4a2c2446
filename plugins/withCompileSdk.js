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
 * Compiles every library against the app's own version of Android. Mixpanel's names an older one, for which Gradle
 * refuses what React Native brings along.
 */
module.exports = (config) =>
  withProjectBuildGradle(config, (mod) => {
    replaceIn(mod.modResults, NEXT, GROOVY + NEXT);
    return mod;
  });
