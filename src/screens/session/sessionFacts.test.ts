/*
 * Checks that facts are listed only for what a session has, down to an empty list.
 */
import { createLocaleToolkit } from '@/localization/localeToolkit';
import { listSessionFacts } from './sessionFacts';

/**
 * The fixed time zone keeps the expected hour the same on every machine.
 */
const locale = createLocaleToolkit({ locale: 'en-US', selectedTimezone: 'UTC' }, (key) => key);
const startTime = '2030-05-01T08:00:00.000Z';

// The pattern accepts any white space before AM, because formatters may put a special space there.
test.each([
  ['nothing', {}, []],
  ['only a room', { locationName: 'Hall A' }, [['Hall A']]],
  ['no end', { startTime }, [['Wednesday, May 1', expect.stringMatching(/^8:00\sAM/)]]],
])('a session with %s tells what is known', (_, session, expected) => {
  const facts = listSessionFacts(session, locale);
  expect(facts.map(({ lines }) => lines.map(({ text }) => text))).toEqual(expected);
});
