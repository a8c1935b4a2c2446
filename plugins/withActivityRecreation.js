const { withMainActivity } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const CLASS = 'class MainActivity : ReactActivity() {\n';
const CREATION = '    super.onCreate(null)';

// `readLaunchOptions` is defined by ./withRootComponent.js.
const PLAIN_INTENT = `    // Android passes the intent again that had started the app, such as a link that was followed back then. Only its
    // launch options still apply.
    val isFromRecentApps = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecentApps) {
      setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN).putExtras(readLaunchOptions(intent)))
    }
`;

const KOTLIN = `  private var wasInFront = false

  override fun onResume() {
    super.onResume()
    wasInFront = true
  }

  /**
   * Handles a link or push message as the intent that has started the activity if it arrives before the first
   * \`onResume\`: until then, react-native-branch 7 crashes on a new intent.
   */
  override fun onNewIntent(intent: android.content.Intent) {
    if (wasInFront) return super.onNewIntent(intent)
    setIntent(intent)
    expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener().onCreate(this, null)
  }

  /** Expo 57 destroys the React Native host of an activity too late: the next activity has already started. */
  override fun onDestroy() {
    if (isChangingConfigurations) reactDelegate?.onHostDestroy()
    super.onDestroy()
  }

`;

/**
 * Android recreates the activity when users return after it has ended the app, and when they have changed the system
 * language. This plugin lets the app continue in both cases. From the list of recent apps, Android also passes the
 * intent again that had last opened the app.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    replaceIn(mod.modResults, CLASS, CLASS + KOTLIN);
    replaceIn(mod.modResults, CREATION, PLAIN_INTENT + CREATION);
    return mod;
  });
