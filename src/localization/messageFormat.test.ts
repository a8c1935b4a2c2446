import { createMessageFormatter, parseMessage } from './messageFormat';
import { allowedLocalesOrLanguages, strings } from './strings';

// The one text in the form of the chat kit, which no screen translates.
const { 'Messages-Channel-TypingIndicator': _, ...english } = strings['en-US']?.() ?? {};

type Message = ReturnType<typeof parseMessage>;

/** The values that a message asks for: a name for each text, and the given number wherever it counts. */
function getValues(message: Message, count: number): Record<string, unknown> {
  const values: Record<string, unknown> = {};
  for (const part of message) {
    if (typeof part === 'string' || part.kind === 'count') continue;
    if (part.kind === 'plural') {
      for (const plural of part.cases.values()) Object.assign(values, getValues(plural, count));
    }
    values[part.name] ??= part.kind === 'value' ? 'Ada' : count;
    if (part.kind !== 'value') values[part.name] = count;
  }
  return values;
}

test('writes every English text', () => {
  expect(Object.keys(english)).toHaveLength(1609);
  for (const text of Object.values(english)) {
    const written = createMessageFormatter(text, 'en-US', getValues(parseMessage(text), 5));
    expect(written).not.toMatch(/[{}#]|undefined|null|NaN/);
  }
});

const cultures = allowedLocalesOrLanguages.filter((code) => code.includes('-'));
const countingTexts = Object.values(english).filter((text) => /, (plural|selectordinal|number)/.test(text));

const writeCounts = (format: typeof createMessageFormatter) =>
  cultures.flatMap((locale) =>
    [0, 1, 2, 3, 8, 21, 102, 1234].flatMap((count) =>
      countingTexts.map((text) => ({
        locale,
        count,
        written: format(text, locale, getValues(parseMessage(text), count)),
      })),
    ),
  );

test("writes no number but the given one under any language's plural rules, the engine's or the package's", () => {
  const messages = writeCounts(createMessageFormatter);
  const wrong = messages.filter(({ count, written }) => {
    const withoutGrouping = written.replace(/1[^\d]?234/g, '1234');
    return withoutGrouping.match(/\d+/g)?.some((number) => number !== String(count));
  });
  expect(wrong).toEqual([]);

  const { PluralRules } = Intl;
  Object.assign(Intl, { PluralRules: undefined });
  try {
    jest.isolateModules(() => {
      expect(writeCounts(require('./messageFormat').createMessageFormatter)).toEqual(messages);
    });
  } finally {
    Object.assign(Intl, { PluralRules });
  }
});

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

test('takes apostrophes as they are, and as quotation marks before the syntax', () => {
  expect(createMessageFormatter("You''re at '{home}', {name}'s #1 '#1'", 'en', { name: 'Ada' })).toBe(
    "You're at {home}, Ada's #1 '#1'",
  );
});

test.each(['Hi {name', 'Hi {}', '{{ user }} is typing', '{n, plural, one{1}}', '{n, date}', 'Hi {stranger}'])(
  'refuses %s',
  (text) => {
    expect(() => createMessageFormatter(text, 'en', { name: 'Ada', n: 1 })).toThrow();
  },
);
