export interface VenueRoom {
  name: string;
  code: string;
  hasSessions: boolean;
  /** The position of the room's marker on its floor plan. `x` and `y` are fractions of the plan's width and height. */
  floor: 'ground' | 'upper';
  x: number;
  y: number;
}

/** The rooms of the Fern Pavilion, by key. */
export const rooms = {
  greatHall: {
    name: 'Great Hall',
    code: 'GH',
    hasSessions: true,
    floor: 'ground',
    x: 0.2,
    y: 0.25,
  },
  courtyard: { name: 'Courtyard', code: 'CY', hasSessions: true, floor: 'ground', x: 0.5, y: 0.25 },
  greenhouse: {
    name: 'Greenhouse',
    code: 'GR',
    hasSessions: true,
    floor: 'ground',
    x: 0.8,
    y: 0.25,
  },
  kitchen: { name: 'Long Table Kitchen', code: 'KI', hasSessions: true, floor: 'ground', x: 0.8, y: 0.52 },
  marketHall: { name: 'Market Hall', code: 'MH', hasSessions: false, floor: 'ground', x: 0.2, y: 0.52 },
  studioMoss: {
    name: 'Studio Moss',
    code: 'S1',
    hasSessions: true,
    floor: 'upper',
    x: 0.2,
    y: 0.28,
  },
  studioBracken: {
    name: 'Studio Bracken',
    code: 'S2',
    hasSessions: true,
    floor: 'upper',
    x: 0.5,
    y: 0.28,
  },
  workshop: {
    name: 'Workshop Loft',
    code: 'WL',
    hasSessions: true,
    floor: 'upper',
    x: 0.8,
    y: 0.28,
  },
  terrace: { name: 'Roof Terrace', code: 'RT', hasSessions: true, floor: 'upper', x: 0.35, y: 0.64 },
  quietRoom: { name: 'Quiet Room', code: 'QR', hasSessions: false, floor: 'upper', x: 0.65, y: 0.64 },
} satisfies Record<string, VenueRoom>;

export type RoomKey = keyof typeof rooms;
