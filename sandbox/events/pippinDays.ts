/*
 * Defines an orchard event of which one part is open and another needs a login, and has
 * `createCompactEvent` build it. The three settings flags protect the schedule, speakers and
 * exhibitors, while no `access` entry asks for a login to the event as a whole. Its sessions use
 * the keys of the rooms, tracks and speakers next to them.
 */
import { createCompactEvent } from './compactEvent';
import { createStableGuid } from './ids';
import type { DemoEvent, SeedContext } from './types';

export const PIPPIN_DAYS_ID = '7b1d5e92-3c47-4a60-9f18-d2a6e04c83b5';

/** Creates a demo event that opens for everybody. Its schedule, speakers and exhibitors require single sign-on. */
export function createPippinDays(context: SeedContext): DemoEvent {
  // Hazel is the only attendee in this data, so she is the one to log in as when trying the
  // protected parts. Her id is made from the fixed word "hazel" and not from her name fields, so
  // it survives a change of name but not a change of that word. Today is day 1, which puts the
  // grafting session on the current date.
  return createCompactEvent(context, {
    key: 'pippin-days',
    id: PIPPIN_DAYS_ID,
    title: 'Pippin Days',
    description:
      'Two days for growers of old apples. The orchard is open to all, the programme to ticket holders.',
    venue: 'Cider Barn',
    place: {
      city: 'Russet Falls',
      countryCode: 'US',
      zoneId: 'America/Los_Angeles',
      timezone: 4,
      latitude: 45.7054,
      longitude: -121.5215,
    },
    days: 2,
    today: 1,
    themeTemplate: 'vigor',
    hasSingleSignOn: true,
    settings: { isScheduleLoginRequired: true, isSpeakerLoginRequired: true, isExhibitorLoginRequired: true },
    attendees: [
      {
        id: createStableGuid('pippin-days', 'attendee', 'hazel'),
        firstName: 'Hazel',
        lastName: 'Brandvold',
        email: 'hazel@pippindays.example',
        title: 'Grower',
        company: 'Windfall Acres',
        visibility: 'Public',
      },
    ],
    rooms: { barn: 'Cider Barn', orchard: 'Upper Orchard' },
    tracks: { growing: 'Growing', tasting: 'Tasting' },
    speakers: {
      mateo: {
        firstName: 'Mateo',
        lastName: 'Lindqvist',
        title: 'Pomologist',
        company: 'Lost Apple Register',
        biography: 'Mateo has found eleven apples that were thought extinct. Two of them taste good.',
      },
    },
    sessions: [
      {
        name: 'Grafting with cold fingers',
        description: 'One knife, two twigs and a roll of tape. You take your tree home.',
        day: 1,
        from: '09:00',
        to: '12:00',
        room: 'orchard',
        track: 'growing',
        speakers: ['mateo'],
        isFeatured: true,
      },
      {
        name: 'Forty apples, blindfolded',
        description: 'Name five and the cider is on us.',
        day: 2,
        from: '14:00',
        to: '16:00',
        room: 'barn',
        track: 'tasting',
        speakers: ['mateo'],
      },
    ],
  });
}
