import type { SeedDocument } from '../types';
import { type DemoExhibitor, exhibitors } from './exhibitors';
import type { Forum } from './forum';
import { rooms, type VenueRoom } from './venue';

const WIDTH = 1600;
const HEIGHT = 1200;

type MarkerType = 'SESSION' | 'EXHIBITOR' | 'OTHER';

const DESCRIPTIONS: Record<string, string> = {
  'Great Hall': 'Step-free, with a hearing loop in every row.',
  'Market Hall': 'Thirty stands, and coffee all day.',
  'Badges and luggage': 'Open from an hour before the first session.',
  'First aid': 'A paramedic is here whenever the doors are open.',
  'Quiet Room': 'No calls, no meetings.',
};

export function floorPlanDocuments(forum: Forum): SeedDocument[] {
  const roomsOn = (floor: VenueRoom['floor']) =>
    Object.entries<VenueRoom>(rooms)
      .filter(([, room]) => room.floor === floor)
      .map(([key, room]) =>
        room.hasSessions
          ? marker(forum, 'SESSION', forum.id('location', key), room.name, room.x, room.y)
          : marker(forum, 'OTHER', forum.id('place', key), room.name, room.x, room.y),
      );
  const places = [
    marker(forum, 'OTHER', forum.id('place', 'badges'), 'Badges and luggage', 0.5, 0.52),
    marker(forum, 'OTHER', forum.id('place', 'toilets'), 'Toilets', 0.8, 0.79),
    marker(forum, 'OTHER', forum.id('place', 'first aid'), 'First aid', 0.2, 0.79),
  ];

  return [
    plan(forum, 'ground', 'Ground floor', 1, [...roomsOn('ground'), ...places]),
    plan(forum, 'upper', 'Upper floor', 2, roomsOn('upper')),
    plan(forum, 'market', 'Market Hall: exhibitors', 3, standMarkers(forum)),
  ];
}

/** Places the exhibitors' booths in five rows of six. Every second row runs from right to left, as visitors walk. */
function standMarkers(forum: Forum) {
  return Object.entries<DemoExhibitor>(exhibitors).map(([key, { name }], index) => {
    const row = Math.floor(index / 6);
    const column = row % 2 === 0 ? index % 6 : 5 - (index % 6);
    return marker(
      forum,
      'EXHIBITOR',
      forum.id('exhibitor', key),
      name,
      0.125 + column * 0.15,
      0.14 + row * 0.17,
    );
  });
}

/**
 * Creates a marker. `x` and `y` are fractions of the plan's width and height. Documents contain pixels from the top
 * left corner, with y pointing upwards.
 */
function marker({ id }: Forum, type: MarkerType, placeId: string, name: string, x: number, y: number) {
  return {
    id: id('marker', placeId),
    location: { id: placeId, name, type },
    description: DESCRIPTIONS[name] ?? null,
    coordinates: { x: Math.round(x * WIDTH), y: -Math.round(y * HEIGHT) },
  };
}

function plan(
  { id, eventId, clock, picture }: Forum,
  key: string,
  name: string,
  order: number,
  markers: ReturnType<typeof marker>[],
): SeedDocument {
  const url = picture(`floorplans/${key}.png`);
  return {
    type: 'InteractiveFloorPlan',
    id: id('floor plan', key),
    eventId,
    name,
    description: null,
    image: { name: `${key}.png`, url, urlOptimized: url },
    isVisible: true,
    isFeatured: order === 1,
    floorPlanOrder: order,
    createdDate: clock.at(-30, `09:0${order}`),
    lastModifiedDate: clock.at(-10, '09:00'),
    markers,
  };
}
