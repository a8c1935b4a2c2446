// Makes Node as poor as Hermes, and gives it React Native's own requests and sockets. Expo builds on those,
// so this runs before its set-up.
// biome-ignore lint/suspicious/noReactNativeDeepImports: the preset leaves this out, and it has no public name
import 'react-native/Libraries/Core/setUpXHR';
import { formatToPartsAsIos } from './iosDateParts';

const LACKING: [owner: object, names: string[]][] = [
  [globalThis, ['FinalizationRegistry', 'crypto', 'BroadcastChannel', 'MessageChannel']],
  [Array, ['fromAsync']],
  [Array.prototype, ['toSorted']],
  [Object, ['groupBy']],
  [Promise, ['withResolvers']],
  [Intl, ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']],
  [Intl.DateTimeFormat.prototype, ['formatRange', 'formatRangeToParts']],
];

for (const [owner, names] of LACKING) for (const name of names) Reflect.deleteProperty(owner, name);

Object.assign(globalThis, { HermesInternal: {} });

if (process.env.EXPO_OS === 'ios') {
  Intl.DateTimeFormat.prototype.formatToParts = formatToPartsAsIos;
  // There it ends the process.
  Reflect.deleteProperty(Intl.NumberFormat.prototype, 'formatToParts');
}
