const { withAndroidManifest } = require('expo/config-plugins');

const toQuery = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** A web page's links to mail addresses and phone numbers do nothing unless the app may ask who opens them. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const [{ intent }] = mod.modResults.manifest.queries;
    intent.push(toQuery('mailto'), toQuery('tel'));
    return mod;
  });
