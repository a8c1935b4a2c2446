const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

// The names of the launch options, as in `LaunchOptions` in src/platform/shell/launchOptions.ts.
const TEXTS = ['configEnvironment', 'eventPreviewParamsStr'];
const FLAGS = ['isAppium', 'isAppetize', 'enableDatadog'];

const quoted = (names) => names.map((name) => `"${name}"`).join(', ');

const KOTLIN = `/**
 * Reads the launch options from the extras of the intent that started the app. Flags may be strings.
 * Ignores the extras of an intent with data, since that is a link, and any web page can create one.
 */
@Suppress("DEPRECATION")
private fun readLaunchOptions(intent: android.content.Intent?): Bundle {
  val options = Bundle()
  val extras = if (intent?.data == null) intent?.extras else null
  for (name in listOf(${quoted(TEXTS)})) {
    extras?.get(name)?.let { options.putString(name, it.toString()) }
  }
  for (name in listOf(${quoted(FLAGS)})) {
    extras?.get(name)?.let { options.putBoolean(name, it.toString().toBoolean()) }
  }
  return options
}

`;

/**
 * Sets the name of the root component, which the scene reads from the app delegate. The launch options come from
 * modules/zizazi-vizeri-native.
 */
const withIosRoot = (config, name) =>
  withAppDelegate(config, (mod) => {
    const delegate = 'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {\n';
    replaceIn(mod.modResults, delegate, `${delegate}  let reactNativeFactoryModuleName = "${name}"\n`);
    return mod;
  });

const withAndroidRoot = (config, name) =>
  withMainActivity(config, (mod) => {
    const file = mod.modResults;
    replaceIn(file, 'String = "main"', `String = "${name}"`);
    replaceIn(
      file,
      '){})',
      `){
            override fun getLaunchOptions(): Bundle = readLaunchOptions(this@MainActivity.intent)
          })`,
    );
    replaceIn(file, 'class MainActivity', `${KOTLIN}class MainActivity`);
    return mod;
  });

/**
 * Starts the native apps with the component that index.ts registers. On Android, it receives the launch options as
 * props.
 */
module.exports = (config, { name }) => withAndroidRoot(withIosRoot(config, name), name);
