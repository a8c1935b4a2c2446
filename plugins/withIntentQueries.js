const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

const SCHEMES = [
  'mailto',
  'tel',
  'sms',
  'market', // Google Play
  'itms-apps', // the App Store
  'itms-appss',
  'whatsapp',
  'zoomus', // Zoom
  'msteams', // Teams
  'tg', // Telegram
];

const toQuery = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/**
 * Lets the app query whether another app opens URLs with these schemes. Without that, such links on web pages do
 * nothing.
 */
module.exports = (config) =>
  withInfoPlist(
    withAndroidManifest(config, (mod) => {
      const [{ intent }] = mod.modResults.manifest.queries;
      intent.push(...SCHEMES.map(toQuery));
      return mod;
    }),
    (mod) => {
      mod.modResults.LSApplicationQueriesSchemes = SCHEMES;
      return mod;
    },
  );
