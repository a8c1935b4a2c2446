const { withAndroidManifest } = require('expo/config-plugins');

const toQuery = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/**
 * Lets the app query which other apps open mail addresses and phone numbers. Without that, such links on web pages do
 * nothing.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const [{ intent }] = mod.modResults.manifest.queries;
    intent.push(toQuery('mailto'), toQuery('tel'));
    return mod;
  });
