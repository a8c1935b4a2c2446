import { orderBlocks } from './blockOrder';

test.each([
  [true, false, 'ATTENDEE DISCUSSIONS CONNECTIONS'],
  [true, true, 'ATTENDEE CONNECTIONS DISCUSSIONS'],
  [false, true, 'CONNECTIONS DISCUSSIONS'],
])(
  'the order of the blocks, with a list of attendees (%s) and invitations (%s), is %s',
  (ATTENDEE, hasInvitations, expected) => {
    const isShown = {
      ATTENDEE,
      DISCUSSIONS: true,
      RECOMMENDATIONS: false,
      PROFILE: false,
      CONNECTIONS: true,
    };
    expect(orderBlocks(isShown, hasInvitations).join(' ')).toBe(expected);
  },
);
