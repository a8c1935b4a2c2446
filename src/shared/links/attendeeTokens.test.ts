import { decodeTokens, resolveAttendeeTokensForLinks } from './attendeeTokens';

const URL_WITH_TOKENS = 'https://a.example/?name={[FIRST NAME]}&mail={[EMAIL]}&share=100%25';
const attendee = { id: 'ada', firstName: 'Ada Maria', lastName: 'Moreno', emailAddress: null };

test('only dynamic links get the details of the attendee, as far as there are any', () => {
  const links = {
    a: { type: 'Dynamic', url: URL_WITH_TOKENS },
    b: { type: 'web', url: URL_WITH_TOKENS },
    c: { type: 'Plexa_Page' },
  };
  expect(resolveAttendeeTokensForLinks(links, attendee)).toEqual({
    a: {
      type: 'DYNAMIC',
      url: 'https://a.example/?name=Ada%20Maria&mail=%7B%5BEMAIL%5D%7D&share=100%25',
    },
    b: { type: 'WEB', url: URL_WITH_TOKENS },
    c: { type: 'Plexa_Page' },
  });
});

test('tokens without a value can be found again, and nothing else changes', () => {
  const link = resolveAttendeeTokensForLinks({ a: { type: 'DYNAMIC', url: URL_WITH_TOKENS } })?.a;
  expect(decodeTokens(link?.url ?? '')).toBe(URL_WITH_TOKENS);
});
