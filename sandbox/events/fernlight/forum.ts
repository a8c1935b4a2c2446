import type { EventClock } from '../eventClock';
import { createStableGuid } from '../ids';
import type { SeedContext } from '../types';
import { chooseHostCity, forumClock, type HostCity } from './hostCities';

export const FERNLIGHT_ID = '7b1d6a52-0c43-4e8f-9a27-5d2f6c90e31b';

/** What all parts of the Fernlight Forum's demo data need. */
export interface Forum {
  eventId: string;
  host: HostCity;
  clock: EventClock;
  /** Returns the id of an entity, as in `id('session', 'opening')`. */
  id(kind: string, name: string): string;
  /** Returns the URL of a picture on the sandbox. */
  picture(path: string): string;
  /** Returns the URL of a PDF on the sandbox. */
  handout(title: string): string;
  /** Returns the URL of a web page on the sandbox, as in `website('spoke-and-sons/offers')`. */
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
