/*
 * Builds the fixed list of announcements for the demo event, from oldest to newest. Send times are
 * counted back from the `now` that the caller passes in, so each message has the same age whenever
 * the data is created, while appointment times come from the forum's clock. Small local helpers
 * make the parts that entries share, and each entry spreads their results into its own literal.
 */
import type { DemoAnnouncement } from '../types';
import type { Forum } from './forum';

export function createAnnouncements({ id, clock, website }: Forum, now: Date): DemoAnnouncement[] {
  const nora = id('attendee', 'nora');
  // The key becomes part of the announcement's id, so it has to differ from entry to entry. 60_000
  // is the number of milliseconds in a minute: 1560 minutes puts the welcome 26 hours before
  // `now`.
  const sent = (key: string, minutesAgo: number) => ({
    id: id('announcement', key),
    sentAt: new Date(now.getTime() - minutesAgo * 60_000).toISOString(),
  });
  // Without `pageId` the link goes to a page as a whole, as the floor plan link in the rain
  // announcement does.
  const page = (type: string, name: string, pageId?: string) => ({
    contentType: 'LinkedPage',
    content: { type, name, id: pageId },
  });
  // Link and entity get the same id from `key`. The key also has to match the one used in
  // `personalDocuments`, where the appointment's document id starts with this id. Title, time and
  // place are written out in both places, so change them together. `entity` is spread last and
  // could replace the status.
  const appointment = (key: string, entity: Record<string, unknown>) => ({
    to: nora,
    linkedContent: page('Schedule', 'Schedule', id('appointment', key)),
    entity: { entityType: 'APPOINTMENT', entityId: id('appointment', key), status: 'ACTIVE', ...entity },
  });

  return [
    {
      ...sent('welcome', 1560),
      title: 'Welcome to the pavilion',
      body: 'Badges are at the gate, coffee is behind the ferns. Take a cup and keep it: there are no others.',
    },
    {
      ...sent('bicycles', 1210),
      title: 'Borrow a bicycle',
      body: 'Forty bicycles are waiting in the courtyard, free until the last evening. Lights are included, helmets are on the hook.',
      linkedContent: {
        contentType: 'WebUrl',
        content: { href: website('spoke-and-sons/offers'), name: 'Reserve a bicycle' },
      },
    },
    {
      ...sent('keynote', 240),
      title: 'More chairs for the keynote',
      body: 'We have opened the gallery of the Great Hall. Come ten minutes early and take the stairs on the left.',
      linkedContent: page(
        'Sessions',
        'Neighbours who share a roof’s worth of sun',
        id('session', 'sharedRoofs'),
      ),
    },
    {
      ...sent('ferries', 130),
      title: 'Appointment accepted',
      ...appointment('ferries', {
        action: 'ACCEPT',
        title: 'Night buses meet night ferries',
        startTime: clock.at(2, '15:45'),
        location: 'Roof Terrace, table 4',
        actors: ['Finn Rasmusen'],
      }),
    },
    {
      ...sent('notebook', 75),
      to: nora,
      title: 'We found your notebook',
      body: 'We found your green notebook, full of street sketches. It is waiting at the welcome desk.',
    },
    {
      ...sent('kerbstones', 40),
      title: 'Appointment request',
      ...appointment('kerbstones', {
        action: 'INVITE',
        title: 'Kerbstones by post?',
        startTime: clock.at(3, '10:30'),
        location: 'Market Hall, stand 12',
        actors: ['Yara Mansouri'],
        recipientStatus: 'pending',
        hasConflict: false,
        canAccept: true,
        canDecline: true,
      }),
    },
    {
      ...sent('rain', 8),
      title: 'Rain is on its way',
      body: 'Everything planned for the Roof Terrace goes ahead under the awning. Umbrellas are by the lift.',
      linkedContent: page('FloorPlan', 'Maps'),
    },
  ];
}
