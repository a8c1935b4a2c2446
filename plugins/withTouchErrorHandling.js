const { withMainActivity } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const NEXT = '  override fun onCreate(savedInstanceState: Bundle?) {\n';

const KOTLIN = `  /** Ignores a touch if a scroll view of Android fails to handle it. */
  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      android.util.Log.w("MainActivity", "A touch couldn't be handled", error)
      false
    }

`;

/**
 * Keeps the app from crashing when the user scrolls with two fingers and lifts one of them. Android's scroll views can
 * then throw an exception, which React Native catches only from version 0.88.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    replaceIn(mod.modResults, NEXT, KOTLIN + NEXT);
    return mod;
  });
