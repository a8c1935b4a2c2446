import { getTokensMappingFromAttendee, resolveUrlWithTokens } from './attendeeTokens';

const attendee = { id: 'ada', firstName: 'Ada Maria', lastName: 'Moreno', emailAddress: null };

test.each([
  '?name={[FIRST NAME]}&mail={[EMAIL]}&share=100%25',
  '?name=%7B%5BFIRST%20NAME%5D%7D&mail=%7B%5BEMAIL%5D%7D&share=100%25',
])("tokens in %s are replaced with the attendee's data, unless there is none", (query) => {
  const url = resolveUrlWithTokens(`https://a.example/${query}`, getTokensMappingFromAttendee(attendee));
  expect(url).toBe('https://a.example/?name=Ada%20Maria&mail=%7B%5BEMAIL%5D%7D&share=100%25');
});
