/*
 * Describes a small members' meeting as plain data and lets `createCompactEvent` turn it into a
 * full demo event. Login is demanded twice, for the event as a whole and separately for its
 * schedule, speakers and exhibitors. Sessions point to rooms, tracks and speakers by the short
 * keys defined in the same object, so renaming a key means changing the sessions that use it.
 */
import { createCompactEvent } from './compactEvent';
import { createStableGuid } from './ids';
import type { DemoAttendee, DemoEvent, SeedContext } from './types';

export const HEARTH_AND_HULL_ID = '9c3e7d04-51b8-4f2a-b6e9-08a4d1f7c352';

/** Creates a demo event that only opens after a login. */
export function createHearthAndHull(context: SeedContext): DemoEvent {
  const member = (firstName: string, lastName: string, title: string): DemoAttendee => ({
    id: createStableGuid('hearth-and-hull', 'attendee', firstName),
    firstName,
    lastName,
    email: `${firstName.toLowerCase()}@hearthandhull.example`,
    title,
    company: 'Hearth & Hull',
    visibility: 'Public',
    canMeet: true,
  });

  // June and Osman appear twice, as attendees who can log in and as speakers with a biography.
  // Nothing here connects the two entries, so a new name or title has to be entered in both. Day 2
  // is today, and its two sessions cover 10:00 to 18:00 except for half an hour from 16:00.
  return createCompactEvent(context, {
    key: 'hearth-and-hull',
    id: HEARTH_AND_HULL_ID,
    title: 'Hearth & Hull Members’ Meeting',
    description: 'The yearly meeting of the boat builders’ co-operative: accounts, apprentices and a launch.',
    venue: 'Slipway Shed',
    place: {
      city: 'Mystic Cove',
      countryCode: 'US',
      zoneId: 'America/New_York',
      timezone: 35,
      latitude: 41.3543,
      longitude: -71.9665,
    },
    days: 3,
    today: 2,
    themeTemplate: 'cordial',
    access: { isLoginRequired: true },
    settings: { isScheduleLoginRequired: true, isSpeakerLoginRequired: true, isExhibitorLoginRequired: true },
    attendees: [
      member('Delia', 'Hawksworth', 'Sailmaker'),
      member('Osman', 'Tekin', 'Shipwright'),
      member('June', 'Pelletier', 'Treasurer'),
    ],
    rooms: { shed: 'Slipway Shed', loft: 'Sail Loft' },
    tracks: { business: 'Business', craft: 'Craft' },
    speakers: {
      june: {
        firstName: 'June',
        lastName: 'Pelletier',
        title: 'Treasurer',
        company: 'Hearth & Hull',
        biography: 'June has balanced the books since they were books.',
      },
      osman: {
        firstName: 'Osman',
        lastName: 'Tekin',
        title: 'Shipwright',
        company: 'Hearth & Hull',
        biography: 'Osman has built forty-one boats and sunk none of them.',
      },
    },
    sessions: [
      {
        name: 'The accounts, with coffee',
        description: 'Income, oak and everything between. Members vote at the end.',
        day: 1,
        from: '09:00',
        to: '11:00',
        room: 'shed',
        track: 'business',
        speakers: ['june'],
      },
      {
        name: 'Steaming planks without swearing',
        description:
          'Forty minutes in the box, forty seconds to bend. Gloves are provided, language is yours.',
        day: 2,
        from: '10:00',
        to: '16:00',
        room: 'loft',
        track: 'craft',
        speakers: ['osman'],
        isFeatured: true,
      },
      {
        name: 'Who teaches the next apprentices?',
        description: 'Four places, nineteen letters. We read them all.',
        day: 2,
        from: '16:30',
        to: '18:00',
        room: 'shed',
        track: 'business',
        speakers: ['june', 'osman'],
      },
      {
        name: 'Launch of number forty-two',
        description: 'Bring a coat and a short speech. Shorter.',
        day: 3,
        from: '15:00',
        to: '17:00',
        room: 'shed',
        track: 'craft',
        speakers: ['osman'],
        isFeatured: true,
      },
    ],
  });
}
