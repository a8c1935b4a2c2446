/*
 * Checks which role getRoles derives from the user's role record and a session ID.
 */
import { getRoles } from './roles';

// The row with a plain string needs the array check: "panel".includes("panel") would otherwise
// make the user a moderator.
test.each([
  ['panel', { GLOBAL_MODERATOR: true }, 'moderator'],
  [undefined, { AUDIENCE_ENGAGEMENT_GLOBAL_MODERATOR: true }, 'moderator'],
  ['panel', { AUDIENCE_ENGAGEMENT_MODERATOR: ['panel'] }, 'moderator'],
  ['panel', { SESSION_MODERATOR: ['panel'] }, 'moderator'],
  ['opening', { SESSION_MODERATOR: ['panel'] }, 'attendee'],
  [undefined, { SESSION_MODERATOR: ['panel'] }, 'attendee'],
  ['panel', JSON.parse('{ "SESSION_MODERATOR": "panel" }'), 'attendee'],
  ['panel', null, 'attendee'],
])('in the session %s, %j gives the user the role %s', (sessionId, roles, role) => {
  expect(getRoles(sessionId, roles)).toEqual([role]);
});
