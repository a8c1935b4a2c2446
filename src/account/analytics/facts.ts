import { randomUUID } from '@/platform/cryptography/randomUUID';
import type { AppInfo } from '@/services/appIdentity';
import {
  type FactDefinition,
  type KnownDefinition,
  LOGIN_ACTION,
  type NamesInList,
  SCREEN_VIEW,
} from './factDefinitions';

type Present = NonNullable<unknown>;

type Defaulted<Definition> = Definition extends { defaultAttributes: infer Defaults }
  ? keyof Defaults
  : never;

/**
 * Facts of one definition. Its attributes are required, because a fact without one of them isn't sent. Those in
 * `aa_only_attributes` can't be null either.
 */
type FactOf<Definition, Omitted = never> = Definition extends { id: infer Id }
  ? { id: Id; environment?: string } & Record<
      Exclude<NamesInList<Definition, 'attributes'>, Omitted>,
      Present | null
    > &
      Record<NamesInList<Definition, 'aa_only_attributes'>, Present> &
      Partial<Record<NamesInList<Definition, 'optional_attributes'> | Defaulted<Definition>, unknown>>
  : never;

/**
 * An analytics event about the use of the app: the id of its definition, and the attributes that the definition names.
 */
export type Fact = FactOf<KnownDefinition>;

/** A fact about a viewed screen, before the duration of the view is known. */
export type ScreenViewFact = FactOf<Extract<KnownDefinition, { type: typeof SCREEN_VIEW }>, 'duration'>;

/**
 * A fact that hasn't been checked against its definition. Values from documents may be missing, although their types
 * promise them.
 */
export interface UncheckedFact {
  id?: string | null;
  /** The back-end environment that the fact belongs to. */
  environment?: string;
  [attribute: string]: unknown;
}

export type Attributes = Record<string, unknown>;

/** Properties that are added to every fact: about the app, the phone and, inside an event, the attendee. */
export interface BaseProperties extends Partial<AppInfo>, Attributes {
  device_id: string | null;
  zozira_app_id?: string;
  entity_id: null;
  environment: string;
  event_name: string;
  event_id?: string;
  account_id?: string;
  attendee_id?: string;
  attendee_type?: string;
}

/** Builds the record for product analytics. The fact's own attributes overwrite base properties of the same name. */
export function buildAnalyticsFact(
  verifiedFact: Attributes,
  baseProperties: Partial<BaseProperties>,
  definition: FactDefinition,
  timestamp: number,
): Attributes {
  const { id, type, ver = '1.0', trackAttendeeInfo, aa_only_attributes = [] } = definition;
  const hidden = ['event_name', 'account_id', ...(trackAttendeeInfo ? [] : ['attendee_id', 'attendee_type'])];
  const shared = Object.entries(baseProperties).filter(([name]) => !hidden.includes(name));
  const own = Object.entries(verifiedFact).filter(([name]) => !aa_only_attributes.includes(name));
  return {
    ...((type === SCREEN_VIEW || type === LOGIN_ACTION) && { activity_id: randomUUID() }),
    event_name: id,
    type,
    ts: timestamp,
    ver,
    ...Object.fromEntries(shared.map(([name, value]) => [name, value || null])),
    ...Object.fromEntries(own),
  };
}
