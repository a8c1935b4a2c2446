const { withMainActivity } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const CLASS = 'class MainActivity : ReactActivity() {\n';
const CREATION = '    super.onCreate(null)';

// `readLaunchOptions` comes from ./withRootComponent.js.
const PLAIN_INTENT = `    // What had opened the activity before, such as a link, has been followed. A tester's launch options still hold.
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
   * Before the activity's first \`onResume\`, the module of the link service would end the app. So a link or a push
   * message that brings people back counts as what has started the activity.
   */
  override fun onNewIntent(intent: android.content.Intent) {
    if (wasInFront) return super.onNewIntent(intent)
    setIntent(intent)
    expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener().onCreate(this, null)
  }

  /** Expo ends the screens of an activity only after those of its successor have begun. */
  override fun onDestroy() {
    if (isChangingConfigurations) reactDelegate?.onHostDestroy()
    super.onDestroy()
  }

`;

/**
 * Android creates the activity anew when people return after it had ended the app, and when they have changed their
 * language. From the list of recent apps it hands over what had opened the app the last time.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    replaceIn(mod.modResults, CLASS, CLASS + KOTLIN);
    replaceIn(mod.modResults, CREATION, PLAIN_INTENT + CREATION);
    return mod;
  });
