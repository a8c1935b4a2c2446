import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { FERNLIGHT_ID } from '../../sandbox/events/fernlight/forum';
import type { App } from '../support/app';

export type TourUser = 'visitor' | 'attendee';

type Text = string | RegExp;

interface Stop {
  /** An address within the Fernlight Forum, as "schedule/sessions/<id>"; after a slash, any address of the app. */
  at: string;
  /** What happens on the platform before the address is opened. */
  prepare?: () => Promise<unknown>;
  /** What leads on from there, to a dialog for example. It must change nothing that another stop shows. */
  act?: (app: App) => Promise<unknown>;
  /** The route of a screen that never stays: the address has to show it on the way. */
  passes?: string;
  /** A text that is there once the screen is ready. Given by person, the stop is for those named. */
  shows: Text | { [Who in TourUser]?: Text };
}

/** What a file in `stops/` exports as `stops`, each under the name of its screenshots. */
export type Stops = Record<string, Stop>;

export interface Visit extends Pick<Stop, 'prepare' | 'act' | 'passes'> {
  feature: string;
  name: string;
  path: string;
  text: Text;
  /** Whether the stop names the person, rather than being the same for all. */
  isPersonal: boolean;
  isInForum: boolean;
}

export const FORUM_PATH = `/production/events/${FERNLIGHT_ID}`;

const FOLDER = join(__dirname, 'stops');

export const listFeatures = (): string[] => readdirSync(FOLDER).map((file) => basename(file, '.ts'));

export function getFeature(name: string): string {
  const features = listFeatures();
  if (features.includes(name)) return name;
  throw new Error(`The tour has no feature "${name}", only ${features.join(', ')}`);
}

/** The person's way through the features. What leaves the forum comes last, since opening it takes seconds. */
export function planVisits(features: string[], person: TourUser): Visit[] {
  const visits = features.flatMap((feature) => {
    const { stops }: { stops: Stops } = require(join(FOLDER, feature));
    return Object.entries(stops).flatMap(([name, { at, prepare, act, passes, shows }]) => {
      const isPersonal = typeof shows !== 'string' && !(shows instanceof RegExp);
      const text = isPersonal ? shows[person] : shows;
      const path = at.startsWith('/') ? at : `${FORUM_PATH}/${at}`;
      const isInForum = path.startsWith(FORUM_PATH);
      return text ? [{ feature, name, path, prepare, act, passes, text, isPersonal, isInForum }] : [];
    });
  });
  return visits.sort((one, other) => Number(other.isInForum) - Number(one.isInForum));
}
