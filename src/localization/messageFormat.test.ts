/*
 * Formats messages of the English catalogue under various locales, so that the words stay English
 * while plural rules and number separators change, and then tests the parser with handwritten
 * messages.
 */
import { createMessageFormatter } from './messageFormat';
import { strings } from './strings';

const english = strings['en-US']?.() ?? {};

// For 21, Croatian rules choose "one", as French rules do for 0. A case that spells out a fixed 1
// would then be wrong, so `chooseCase` takes "other".
test.each([
  ['Announcements-Time-Minutes', 'en-US', { min: 0 }, 'A minute ago'],
  ['TextInput-CharacterCountRemaining', 'en-US', { characterCount: -1 }, '-1 character remaining'],
  ['TextInput-CharacterCountRemaining', 'en-US', { characterCount: 0 }, '0 characters remaining'],
  ['MoreThanMaxItems-Badge', 'en-US', { max: 1000 }, '1,000+'],
  ['MoreThanMaxItems-Badge', 'de-DE', { max: 1000 }, '1.000+'],
  ['Game-Stats-Rank', 'en-US', { leaderboardRank: 2 }, '2nd place'],
  ['Game-Stats-Rank', 'en-US', { leaderboardRank: 12 }, '12th place'],
  ['SessionQAScreen-Vote', 'en-US', { votes: null }, ''],
  ['SessionQAScreen-Vote', 'fr-FR', { votes: 0 }, '0 votes'],
  ['Chat-Thread-Reply', 'hr-HR', { replyCount: 21 }, '21 replies'],
  ['Chat-Thread-Reply', 'zh-CHT', { replyCount: 5 }, '5 replies'],
  ['ContactDetail-Exhibitor-Details-Callout', 'en-US', { location: null }, 'Exhibitor'],
  ['ContactDetail-Exhibitor-Details-Callout', 'en-US', { location: 'Hall 2' }, 'Exhibitor, Hall 2'],
  [
    'Announcements-AppointmentInvitation-Body',
    'en-US',
    { hostCount: 3, host: 'Ada', title: 'Tea', date: 'Monday' },
    'Ada and 3 others have invited you to Tea on Monday',
  ],
])('%s in %s with %j', (key, locale, values, expected) => {
  expect(createMessageFormatter(english[key] ?? '', locale, values)).toBe(expected);
});

// Outside a plural case "#" is no syntax character, so '#1' keeps its apostrophes, while those
// around {home} vanish.
test('apostrophes are plain text, except when they quote syntax characters', () => {
  expect(createMessageFormatter("You''re at '{home}', {name}'s #1 '#1'", 'en', { name: 'Ada' })).toBe(
    "You're at {home}, Ada's #1 '#1'",
  );
});

// Both values are supplied, so just the last text fails for a missing one; the others break the
// syntax. `createTranslate` relies on these errors to fall back.
test.each(['Hi {name', 'Hi {}', '{{ user }} is typing', '{n, plural, one{1}}', '{n, date}', 'Hi {stranger}'])(
  'formatting %s throws an error',
  (text) => {
    expect(() => createMessageFormatter(text, 'en', { name: 'Ada', n: 1 })).toThrow();
  },
);
