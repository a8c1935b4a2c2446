/*
 * Builds plain data for tests: an event with two sessions and one attendee. The attendee's
 * schedule refers to the session "opening", so the two ids have to change together.
 */
import type { DemoAttendee, DemoEvent, SeedDocument } from './events/types';

/**
 * Creates a small but complete event. Tests override only the fields that matter to them, as in
 * `createTestEvent({ access: { isLoginRequired: true } })`.
 */
export function createTestEvent(changes: Partial<DemoEvent> = {}): DemoEvent {
  // The three event documents share this id. An overridden id doesn't reach them.
  const id = '11111111-aaaa-4aaa-8aaa-111111111111';
  // Overrides replace whole top-level fields: passing documents drops all five defaults, sessions
  // included.
  return {
    id,
    environment: 'production',
    summary: {
      title: 'Café Society Meetup',
      description: 'Coffee, and talks about coffee.',
      startDate: '2030-05-01T08:00:00.000Z',
      endDate: '2030-05-02T16:00:00.000Z',
      localeId: 1033,
    },
    access: { isLoginRequired: false },
    documents: [
      { type: 'Event', id, title: 'Café Society Meetup' },
      { type: 'EventMobileSettings', id },
      { type: 'EventAppConfig', id },
      testSession('opening'),
      testSession('tasting'),
    ],
    attendees: [ada],
    ...changes,
  };
}

export function testSession(id: string): SeedDocument {
  return { type: 'Session', id, name: `Session ${id}` };
}

/**
 * Test events refer to this one object, so a test that changes it affects the others.
 */
export const ada: DemoAttendee = {
  id: 'ada',
  firstName: 'Ada',
  lastName: 'Moreno',
  email: 'ada@example.com',
  documents: [{ type: 'AttendeeSchedule', id: 'opening/ada', sessionId: 'opening', attendeeId: 'ada' }],
};
