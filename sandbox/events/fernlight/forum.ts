import type { EventClock } from '../eventClock';
import { createStableGuid } from '../ids';
import type { SeedContext } from '../types';
import { chooseHostCity, forumClock, type HostCity } from './hostCities';

export const FERNLIGHT_ID = '7b1d6a52-0c43-4e8f-9a27-5d2f6c90e31b';

/** What every part of the forum's seed needs. */
export interface Forum {
  eventId: string;
  host: HostCity;
  clock: EventClock;
  /** The id of one of the forum's things, as in `id('session', 'opening')`. */
  id(kind: string, name: string): string;
  /** The address of a picture that the sandbox serves. */
  picture(path: string): string;
  /** The address of a PDF document that the sandbox serves. */
  handout(title: string): string;
  /** The address of a page that the sandbox serves, as in `website('spoke-and-sons/offers')`. */
  website(path: string): string;
}

export function createForum({ now, origin }: SeedContext): Forum {
  const host = chooseHostCity(now);
  return {
    eventId: FERNLIGHT_ID,
    host,
    clock: forumClock(now, host),
    id: fernlightId,
    website: (path) => `${origin}/websites/${path}`,
    handout: (title) => `${origin}/files/${encodeURIComponent(title)}.pdf`,
    picture: (path) => `${origin}/pictures/${path}`,
  };
}

export function fernlightId(kind: string, name: string): string {
  return createStableGuid('fernlight', kind, name);
}
