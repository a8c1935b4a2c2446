const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

// As `LaunchOptions` in src/platform/shell/launchOptions.ts names them.
const TEXTS = ['configEnvironment', 'eventPreviewParamsStr'];
const FLAGS = ['isAppium', 'isAppetize', 'enableDatadog'];

const quoted = (names) => names.map((name) => `"${name}"`).join(', ');

const SWIFT = `/// From launch arguments ("-isAppium true"), else from the user defaults, where hosted emulators put them.
private func readLaunchOptions() -> [String: Any] {
  let arguments = ProcessInfo.processInfo.arguments
  // The user defaults have the arguments too, but take JSON for a broken property list.
  func read(_ name: String) -> String? {
    if let index = arguments.firstIndex(of: "-" + name), index + 1 < arguments.count {
      return arguments[index + 1]
    }
    return UserDefaults.standard.string(forKey: name)
  }

  var options: [String: Any] = [:]
  for name in [${quoted(TEXTS)}] {
    if let text = read(name) { options[name] = text }
  }
  for name in [${quoted(FLAGS)}] {
    if let text = read(name) { options[name] = (text as NSString).boolValue }
  }
  return options
}

`;

const KOTLIN = `/** From the extras of the intent that started the app. A flag may come as a text. */
@Suppress("DEPRECATION")
private fun readLaunchOptions(extras: Bundle?): Bundle {
  val options = Bundle()
  for (name in listOf(${quoted(TEXTS)})) {
    extras?.get(name)?.let { options.putString(name, it.toString()) }
  }
  for (name in listOf(${quoted(FLAGS)})) {
    extras?.get(name)?.let { options.putBoolean(name, it.toString().toBoolean()) }
  }
  return options
}

`;

/** Fails where Expo's template no longer reads as expected: the shell would build, and the app not start. */
function replaceIn(file, expected, replacement) {
  if (file.contents.includes(replacement)) return;
  if (!file.contents.includes(expected)) throw new Error(`${file.path} no longer has: ${expected}`);
  file.contents = file.contents.replace(expected, replacement);
}

const insertBefore = (file, expected, code) => replaceIn(file, expected, code + expected);

const withIosRoot = (config, name) =>
  withAppDelegate(config, (mod) => {
    const file = mod.modResults;
    replaceIn(file, 'withModuleName: "main"', `withModuleName: "${name}"`);
    replaceIn(file, 'in: window,', 'in: window,\n      initialProperties: readLaunchOptions(),');
    insertBefore(file, '@main\n', SWIFT);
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
            override fun getLaunchOptions(): Bundle = readLaunchOptions(this@MainActivity.intent?.extras)
          })`,
    );
    insertBefore(file, 'class MainActivity', KOTLIN);
    return mod;
  });

/** Makes the shells start the component that index.ts registers, with the launch options as its properties. */
module.exports = (config, { name }) => withAndroidRoot(withIosRoot(config, name), name);
