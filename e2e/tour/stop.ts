import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { FERNLIGHT_ID } from '../../sandbox/events/fernlight/forum';
import type { App } from '../support/app';

export type TourUser = 'visitor' | 'attendee';

type Text = string | RegExp;

interface Stop {
  /**
   * A path within the Fernlight Forum, such as "schedule/sessions/<id>". With a leading slash, any path of the app.
   */
  at: string;
  /** Changes the sandbox before the path is opened. */
  prepare?: () => Promise<unknown>;
  /**
   * User actions after the path is opened, for example to open a dialog. They must not change what other stops show.
   */
  act?: (app: App) => Promise<unknown>;
  /** The route of a screen that always leads on to another one. Opening the path has to show it on the way. */
  passes?: string;
  /**
   * A text that appears once the screen is ready. If it is an object with texts by user, users without a text skip
   * the stop.
   */
  shows: Text | { [Who in TourUser]?: Text };
}

/** Stops by the names of their screenshots. Each file in `stops/` exports such an object as `stops`. */
export type Stops = Record<string, Stop>;

export interface Visit extends Pick<Stop, 'prepare' | 'act' | 'passes'> {
  feature: string;
  name: string;
  path: string;
  text: Text;
  /** Whether the stop gives its text by user, rather than one text for all. */
  isPersonal: boolean;
  isInForum: boolean;
}

export const FORUM_ADDRESS = `/production/events/${FERNLIGHT_ID}`;

const FOLDER = join(__dirname, 'stops');

export const listFeatures = (): string[] =>
  readdirSync(FOLDER)
    .filter((file) => file.endsWith('.ts'))
    .map((file) => basename(file, '.ts'));

export function getFeature(name: string): string {
  const features = listFeatures();
  if (features.includes(name)) return name;
  throw new Error(`The tour has no feature "${name}", only ${features.join(', ')}`);
}

/**
 * Lists the user's stops in the order of the tour. Those outside of the forum come last, since opening the forum
 * again takes seconds.
 */
export function planVisits(features: string[], person: TourUser): Visit[] {
  const visits = features.flatMap((feature) => {
    const { stops }: { stops: Stops } = require(join(FOLDER, feature));
    return Object.entries(stops).flatMap(([name, { at, prepare, act, passes, shows }]) => {
      const isPersonal = typeof shows !== 'string' && !(shows instanceof RegExp);
      const text = isPersonal ? shows[person] : shows;
      const path = at.startsWith('/') ? at : `${FORUM_ADDRESS}/${at}`;
      const isInForum = path.startsWith(FORUM_ADDRESS);
      return text ? [{ feature, name, path, prepare, act, passes, text, isPersonal, isInForum }] : [];
    });
  });
  return visits.sort((one, other) => Number(other.isInForum) - Number(one.isInForum));
}
