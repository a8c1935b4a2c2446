/*
 * Checks which text `translate` falls back on, and that only a key without any text is logged. The
 * log client collects entries in an array that the tests share.
 */
import { type LogEntry, setLogClient } from '@/services/logging/logger';
import { keyFromData } from './textKey';
import { createTranslate } from './translate';

const entries: LogEntry[] = [];
setLogClient({ log: (entry) => entries.push(entry) });

// Empties the array in place, because the log client keeps pushing to this same one.
beforeEach(() => entries.splice(0));

test.each([
  ["the event's own text", 'Universal-Cancel', 'Never mind', 'Never mind'],
  ['English for an empty text', 'Universal-Cancel', '', 'Cancel'],
  ['the catalogue for a text that is no message', 'Universal-Cancel', 'Oh {no', 'Abbrechen'],
  [
    'the catalogue for a text that wants more than it gets',
    'BottomTab-NotificationBadge',
    '{tab}!',
    'Me unread notifications',
  ],
] as const)('shows %s', (_, key, text, expected) => {
  const translate = createTranslate('de-DE', { [key]: text });
  expect(translate(key, { tabName: 'Me' })).toBe(expected);
  expect(entries).toEqual([]);
});

// The key is returned before any parsing, so its braces do no harm. Names inherited from
// `Object.prototype` must not count as texts.
test.each(['Collect {all} the badges', 'constructor', '__proto__'])(
  'the unknown key %s is shown as it is, and logged',
  (key) => {
    expect(createTranslate('de-DE', {})(keyFromData(key))).toBe(key);
    expect(entries.map(({ message }) => message)).toEqual([`Missing localeKey(${key}) in de-DE`]);
  },
);

// Japanese rules would choose "other" for 1 and give "1 replies".
test('an English text that replaces a missing one follows English plural rules', () => {
  const translate = createTranslate('ja-JP', {});
  expect(translate('Chat-Thread-Reply', { replyCount: 1 })).toBe('1 reply');
});

test('the key is shown if its message needs a value that is missing', () => {
  expect(createTranslate('en-US', {})('BottomTab-NotificationBadge')).toBe('BottomTab-NotificationBadge');
});
