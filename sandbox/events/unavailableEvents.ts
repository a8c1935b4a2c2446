/*
 * Provides two events that the app can find but not open in the usual way, each for a different
 * reason. One is marked as over, the other carries the id of another app. Both go through
 * `createCompactEvent` with a single session and no speakers, just enough content to be complete.
 */
import { createCompactEvent } from './compactEvent';
import type { DemoEvent, SeedContext } from './types';

/** Creates an event that ended months ago. The search still finds it, but it can no longer be downloaded. */
export function createQuiltParliament(context: SeedContext): DemoEvent {
  // The past date and the refusal to download are set separately. `today` at 190, far beyond the
  // two event days, moves the dates into the past, while `isOver` is what stands for the 404
  // response. Changing one does not change the other.
  return createCompactEvent(context, {
    key: 'quilt-parliament',
    id: '4e8b1f63-a90c-4d75-92fe-67b3c5d0a18f',
    title: 'The Quilt Parliament',
    description: 'Six hundred patches, one resolution. Thank you for sewing with us.',
    venue: 'Assembly Rooms',
    place: {
      city: 'Thistlewick',
      countryCode: 'GB',
      zoneId: 'Europe/London',
      timezone: 85,
      latitude: 53.9591,
      longitude: -1.0815,
    },
    days: 2,
    today: 190,
    themeTemplate: 'twist',
    access: { isLoginRequired: false, isOver: true },
    rooms: { hall: 'Assembly Hall' },
    tracks: { patches: 'Patches' },
    speakers: {},
    sessions: [
      {
        name: 'The last seam',
        description: 'Everybody holds an edge.',
        day: 2,
        from: '15:00',
        to: '17:00',
        room: 'hall',
        track: 'patches',
      },
    ],
  });
}

/** Creates an event whose organiser now has an app of their own. This app refers users to that one. */
export function createTesselFair(context: SeedContext): DemoEvent {
  // The `appId` in the mobile settings is what sets this event apart; its access settings are left
  // at their defaults. With `today` at -40 the event is still to come, so its date is no reason
  // for it to be unavailable.
  return createCompactEvent(context, {
    key: 'tessel-fair',
    id: 'b05d9e27-7c41-4a63-8f1b-e2946c0d7a85',
    title: 'Tessel Tile Fair',
    description: 'Clay, glaze and the sound of something breaking in the next hall.',
    venue: 'Kiln Quarter',
    place: {
      city: 'Faventina',
      countryCode: 'IT',
      zoneId: 'Europe/Rome',
      timezone: 95,
      latitude: 44.2856,
      longitude: 11.8833,
    },
    days: 3,
    today: -40,
    themeTemplate: 'vigor',
    mobileSettings: { appId: 'd71c5a90-2b6e-4f38-9c04-1ea85f3b6d27' },
    rooms: { kiln: 'Kiln Hall' },
    tracks: { clay: 'Clay' },
    speakers: {},
    sessions: [
      {
        name: 'Opening of the big kiln',
        description: 'Nobody knows what is inside. That is the point.',
        day: 1,
        from: '10:00',
        to: '11:00',
        room: 'kiln',
        track: 'clay',
        isFeatured: true,
      },
    ],
  });
}
