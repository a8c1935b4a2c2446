import { orderBlocks } from './blockOrder';

test.each([
  [true, false, 'ATTENDEE DISCUSSIONS CONNECTIONS'],
  [true, true, 'ATTENDEE CONNECTIONS DISCUSSIONS'],
  [false, true, 'CONNECTIONS DISCUSSIONS'],
])('attendee list %s, invitations %s: %s', (ATTENDEE, hasInvitations, expected) => {
  const isShown = { ATTENDEE, DISCUSSIONS: true, RECOMMENDATIONS: false, PROFILE: false, CONNECTIONS: true };
  expect(orderBlocks(isShown, hasInvitations).join(' ')).toBe(expected);
});
