import { createMessageFormatter, parseMessage } from './messageFormat';
import { allowedLocalesOrLanguages, type StringsDictionary, strings } from './strings';

type Message = ReturnType<typeof parseMessage>;
type Argument = Exclude<Message[number], string | { kind: 'count' }>;

const ALIASES = ['zh-CN', 'zh-CHT'];
const locales = allowedLocalesOrLanguages.filter((code) => code.includes('-') && !ALIASES.includes(code));

const COUNTS = [0, 1, 2, 5, 21, 101];

/** In the form of the chat kit, which no screen translates. */
const KIT_TEXT = 'Messages-Channel-TypingIndicator';

/** Most languages have one word for "times", whatever the count. */
const PLAIN_COUNTS: Record<string, string> = {
  'Achievement-Completion-Text': 'level: number',
  'AchievementGoal-CompletionTimes': 'completed: number',
};

/** Czech would have to inflect these names. */
const WITHOUT_NAMES = ['cs-CZ GameCenter-PersonalizedHeaderTitle', 'cs-CZ JoinGameScreen-Title'];

const read = (locale: string): StringsDictionary => strings[locale]?.() ?? {};
const english = read('en-US');

const isZoneLabel = (key: string) => key.startsWith('Event_Timezone_');
const messagesOf = (locale: string) =>
  Object.entries(read(locale)).filter(([key]) => key !== KIT_TEXT && !isZoneLabel(key));

const argumentsOf = (message: Message): Argument[] =>
  message.flatMap((part) => {
    if (typeof part === 'string' || part.kind === 'count') return [];
    return part.kind === 'plural' ? [part, ...[...part.cases.values()].flatMap(argumentsOf)] : [part];
  });

function describeArguments(text = ''): string {
  const descriptions = argumentsOf(parseMessage(text)).map((part) =>
    part.kind === 'plural'
      ? `${part.name}: ${part.ordinal ? 'ordinal' : 'plural'} ${[...part.cases.keys()]} from ${part.offset}`
      : `${part.name}: ${part.kind}`,
  );
  return [...new Set(descriptions)].sort().join('; ');
}

/** What a screen passes for the key: a name for each text, and the count wherever it counts. */
function getValues(key: string, count: number): Record<string, unknown> {
  const wanted = argumentsOf(parseMessage(english[key] ?? ''));
  const counts = (name: string) => wanted.some((part) => part.name === name && part.kind !== 'value');
  return Object.fromEntries(wanted.map(({ name }) => [name, counts(name) ? count : 'Ada']));
}

/** Every counting text that the locale shows, with English where it lacks its own. */
function writeCounts(locale: string, format = createMessageFormatter) {
  const own = read(locale);
  return messagesOf('en-US')
    .filter(([, text]) => /, (plural|selectordinal|number)/.test(text))
    .flatMap(([key, text]) =>
      COUNTS.map((count) => ({
        key,
        count,
        written: format(own[key] ?? text, locale, getValues(key, count)),
      })),
    );
}

test('there are 32 locales', () => {
  expect(locales).toHaveLength(32);
});

describe.each(locales)('%s', (locale) => {
  test('has only English keys, every zone label, and no empty text', () => {
    const entries = Object.entries(read(locale));
    expect(entries.filter(([key, text]) => !(key in english) || text === '')).toEqual([]);
    expect(entries.filter(([key]) => isZoneLabel(key))).toHaveLength(154);
    expect(read(locale)[KIT_TEXT] ?? '{{ user }}').toContain('{{ user }}');
  });

  test("takes English's arguments and selectors", () => {
    const differing = messagesOf(locale).filter(([key, text]) => {
      const expected = WITHOUT_NAMES.includes(`${locale} ${key}`) ? '' : describeArguments(english[key]);
      return ![expected, PLAIN_COUNTS[key]].includes(describeArguments(text));
    });
    expect(differing).toEqual([]);
  });

  test('writes every message', () => {
    const written = messagesOf(locale).flatMap(([key, text]) =>
      COUNTS.map((count) => createMessageFormatter(text, locale, getValues(key, count))),
    );
    expect(written.filter((text) => /[{}#]|undefined|\bnull\b|NaN/.test(text))).toEqual([]);
  });

  test('writes no number but the given one, and leaves out no large one', () => {
    const wrong = writeCounts(locale).filter(({ key, count, written }) => {
      // What is less than a minute old is "a minute ago" in English too.
      if (key === 'Announcements-Time-Minutes' && count === 0) return false;
      const numbers: string[] = written.match(/\d+/g) ?? [];
      const inEnglish = createMessageFormatter(english[key] ?? '', 'en-US', getValues(key, count));
      const isOwed = count > 2 && inEnglish.includes(String(count));
      return numbers.some((number) => number !== String(count)) || (isOwed && numbers.length === 0);
    });
    expect(wrong).toEqual([]);
  });
});

test("counts read the same with the plural rules that stand in on the phones' engine", () => {
  const expected = locales.map((locale) => writeCounts(locale));
  const { PluralRules } = Intl;
  Object.assign(Intl, { PluralRules: undefined });
  try {
    jest.isolateModules(() => {
      const { createMessageFormatter: format } = require('./messageFormat');
      expect(locales.map((locale) => writeCounts(locale, format))).toEqual(expected);
    });
  } finally {
    Object.assign(Intl, { PluralRules });
  }
});

test('a catalogue is read only when its locale is used', () => {
  jest.isolateModules(() => {
    const readGerman = jest.fn(() => ({}));
    jest.doMock('./catalogues/de-DE.json', readGerman);
    const fresh: typeof strings = require('./strings').strings;
    require('./translate');
    fresh.it?.();
    expect(readGerman).not.toHaveBeenCalled();
    fresh.de?.();
    expect(readGerman).toHaveBeenCalled();
  });
  jest.dontMock('./catalogues/de-DE.json');
});
