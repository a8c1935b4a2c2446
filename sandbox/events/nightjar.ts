/*
 * Supplies the data of a small private reading weekend to `createCompactEvent`, which builds the
 * demo event from it. The access code is the only barrier that this data sets up: no login is
 * required, and no attendees are listed. Rooms, tracks and speakers are defined under short keys,
 * and the sessions refer to them by those keys.
 */
import { createCompactEvent } from './compactEvent';
import type { DemoEvent, SeedContext } from './types';

/** Creates a demo event that users only find with its access code, NIGHTJAR. */
export function createNightjar(context: SeedContext): DemoEvent {
  // The negative `today` places the event in the future, so unlike events whose `today` lies
  // between 1 and `days`, it has no session on when the sandbox starts. Each session's `day` still
  // has to lie within the two event days. Speakers are optional for a session: "Porridge and
  // silence" leaves them out, while the opening session names both. The code in `access` is the
  // one users must enter, so a change to it also has to reach the instructions that mention it.
  return createCompactEvent(context, {
    key: 'nightjar',
    id: '2f9a4c18-63de-4b07-8a51-c07d5be2914e',
    title: 'Nightjar Reading Weekend',
    description:
      'Thirty readers, one lighthouse, no announcements. You have the code because somebody thinks that you can keep a secret.',
    venue: 'Old Lighthouse',
    place: {
      city: 'Skerry Point',
      countryCode: 'IE',
      zoneId: 'Europe/Dublin',
      timezone: 85,
      latitude: 53.2734,
      longitude: -9.6111,
    },
    days: 2,
    today: -16,
    themeTemplate: 'serene',
    access: { isLoginRequired: false, accessCode: 'NIGHTJAR' },
    rooms: { lamp: 'Lamp Room', stairs: 'The Stairs', kitchen: 'Keeper’s Kitchen' },
    tracks: { aloud: 'Read aloud', quiet: 'Read quietly' },
    speakers: {
      orla: {
        firstName: 'Orla',
        lastName: 'Fennimore',
        title: 'Lighthouse Keeper, retired',
        company: 'Commissioners of Dim Lights',
        biography: 'Orla kept the light for 31 years and read the library of a small town meanwhile. Twice.',
      },
      cass: {
        firstName: 'Cass',
        lastName: 'Adeyemi-Quill',
        title: 'Novelist',
        company: 'Self-employed',
        biography: 'Cass writes ghost stories in which the ghosts are mostly right.',
      },
    },
    sessions: [
      {
        name: 'First chapters by lamplight',
        description: 'Bring the first chapter of a book that you love. Leave with somebody else’s.',
        day: 1,
        from: '18:00',
        to: '19:30',
        room: 'lamp',
        track: 'aloud',
        speakers: ['orla', 'cass'],
        isFeatured: true,
      },
      {
        name: 'One hundred and forty steps, one hundred and forty sentences',
        description: 'A story told upwards. The last sentence comes with a view.',
        day: 1,
        from: '20:00',
        to: '21:00',
        room: 'stairs',
        track: 'aloud',
        speakers: ['cass'],
      },
      {
        name: 'Porridge and silence',
        description: 'Read whatever you like. Talk after ten.',
        day: 2,
        from: '08:00',
        to: '10:00',
        room: 'kitchen',
        track: 'quiet',
      },
      {
        name: 'What the sea returned',
        description: 'Letters found on the beach, read by the person who answered them.',
        day: 2,
        from: '11:00',
        to: '12:00',
        room: 'lamp',
        track: 'aloud',
        speakers: ['orla'],
      },
    ],
  });
}
