import {
  type Announcement,
  type AppointmentEntity,
  awaitsAnswer,
  toAnnouncementRows,
} from './announcementRows';

const texts: Parameters<typeof toAnnouncementRows>[1] = {
  translate: (key, values) =>
    key === 'Universal-FullName'
      ? `${values?.firstName} ${values?.lastName}`
      : `${key} ${JSON.stringify(values)}`,
  formatDateTime: () => 'then',
};

const appointment = (entity: Partial<AppointmentEntity>, isRead = false): Announcement => ({
  id: 'news',
  channelName: 'notif_production_event.ada-appt',
  title: null,
  body: 'From the platform',
  isRead,
  publishedAt: '2030-01-01T09:00:00Z',
  timeToken: '1',
  announcementType: 'IN_APP',
  linkedContent: null,
  metadata: {
    entity: { entityId: 'tea', title: 'Tea', action: 'invite', actors: ['Ada'], canAccept: true, ...entity },
  },
});

test.each([
  [{ actors: ['Anna Maria Schmidt', 'Bo'] }, /Invitation.*"Anna Maria Schmidt".*"hostCount":1/, true],
  [{ action: 'UPDATE', location: 'Roof' }, /UpdateWithLocation.*Roof/, true],
  [{ action: 'UPDATE' }, /Update-Body/, true],
  [{ action: 'CANCEL' }, /Cancel/, false],
  [{ action: 'PROPOSE' }, /ProposeTime/, true],
  [{ action: 'POSTPONE' }, /^$/, false],
  [{ actors: [] }, /^$/, false],
])(
  'an announcement about an appointment has the text and link for its action: %j',
  (entity, body, isLinked) => {
    const [row] = toAnnouncementRows([appointment(entity)], texts);
    expect(row?.body).toMatch(body);
    expect(row?.linkedContent?.content?.id).toBe(isLinked ? 'tea' : undefined);
  },
);

test('only announcements about appointments disappear once they are read', () => {
  const ordinary = { ...appointment({}, true), channelName: 'notif_production_event.public' };
  expect(toAnnouncementRows([appointment({}, true), ordinary], texts)).toEqual([ordinary]);
});

test.each([
  [{}, true],
  [{ action: 'ACCEPT' }, false],
  [{ recipientStatus: 'Confirmed' }, false],
  [{ hasConflict: true }, false],
  [{ canAccept: false }, false],
  [{ canAccept: false, canDecline: true }, true],
])('an invitation can be answered only while it is open: %j', (entity, expected) => {
  expect(awaitsAnswer(appointment(entity))).toBe(expected);
});

test("an invitation can't be answered once its appointment is cancelled", () => {
  const cancelled = appointment({ action: 'CANCEL' }, true);
  expect(toAnnouncementRows([cancelled, appointment({})], texts).map(awaitsAnswer)).toEqual([false]);
  expect(
    toAnnouncementRows([cancelled, appointment({ entityId: 'lunch' })], texts).map(awaitsAnswer),
  ).toEqual([true]);
});
