import { createMessageFormatter, parseMessage } from './messageFormat';
import { allowedLocalesOrLanguages, type StringsDictionary, strings } from './strings';

type Message = ReturnType<typeof parseMessage>;
type Argument = Exclude<Message[number], string | { kind: 'count' }>;

const ALIASES = ['zh-CN', 'zh-CHT'];
const locales = allowedLocalesOrLanguages.filter((code) => code.includes('-') && !ALIASES.includes(code));

const COUNTS = [0, 1, 2, 5, 21, 101];

/** This text has the syntax of stream-chat-expo, `{{ user }}`, and no screen translates it. */
const KIT_TEXT = 'Messages-Channel-TypingIndicator';

/** Arguments of two texts in locales without plural cases for them: one word for "times" fits every number. */
const PLAIN_COUNTS: Record<string, string> = {
  'Achievement-Completion-Text': 'level: number',
  'AchievementGoal-CompletionTimes': 'completed: number',
};

/** Texts that leave out the attendee's name in Czech, which would have to inflect it. */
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

/** Returns values as a screen passes them: a name for each text argument, and the count for each number. */
function getValues(key: string, count: number): Record<string, unknown> {
  const wanted = argumentsOf(parseMessage(english[key] ?? ''));
  const counts = (name: string) => wanted.some((part) => part.name === name && part.kind !== 'value');
  return Object.fromEntries(wanted.map(({ name }) => [name, counts(name) ? count : 'Ada']));
}

/** Formats every text that contains a number, once for each count. Uses the English text if the locale has none. */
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
  test('has only keys of the English catalogue, all time zone labels and no empty text', () => {
    const entries = Object.entries(read(locale));
    expect(entries.filter(([key, text]) => !(key in english) || text === '')).toEqual([]);
    expect(entries.filter(([key]) => isZoneLabel(key))).toHaveLength(154);
    expect(read(locale)[KIT_TEXT] ?? '{{ user }}').toContain('{{ user }}');
  });

  test('uses the same arguments and plural cases as English', () => {
    const differing = messagesOf(locale).filter(([key, text]) => {
      const expected = WITHOUT_NAMES.includes(`${locale} ${key}`) ? '' : describeArguments(english[key]);
      return ![expected, PLAIN_COUNTS[key]].includes(describeArguments(text));
    });
    expect(differing).toEqual([]);
  });

  test('can format all messages', () => {
    const written = messagesOf(locale).flatMap(([key, text]) =>
      COUNTS.map((count) => createMessageFormatter(text, locale, getValues(key, count))),
    );
    expect(written.filter((text) => /[{}#]|undefined|\bnull\b|NaN/.test(text))).toEqual([]);
  });

  test('messages contain the given number and no other, but may omit 0, 1 and 2', () => {
    const wrong = writeCounts(locale).filter(({ key, count, written }) => {
      // The text for 0 minutes is "a minute ago", which some languages write with the number 1.
      if (key === 'Announcements-Time-Minutes' && count === 0) return false;
      const numbers: string[] = written.match(/\d+/g) ?? [];
      const inEnglish = createMessageFormatter(english[key] ?? '', 'en-US', getValues(key, count));
      const isOwed = count > 2 && inEnglish.includes(String(count));
      return numbers.some((number) => number !== String(count)) || (isOwed && numbers.length === 0);
    });
    expect(wrong).toEqual([]);
  });
});

test('plurals are the same with the polyfill that phones use for `Intl.PluralRules`', () => {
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

test('a catalogue is loaded only when its locale is used', () => {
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
