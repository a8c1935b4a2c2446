import { randomUUID } from '@/platform/cryptography/randomUUID';
import type { AppInfo } from '@/services/appIdentity';
import {
  type FactDefinition,
  type KnownDefinition,
  type Listed,
  LOGIN_ACTION,
  SCREEN_VIEW,
} from './factDefinitions';

type Present = NonNullable<unknown>;

type Defaulted<Definition> = Definition extends { defaultAttributes: infer Defaults }
  ? keyof Defaults
  : never;

/** An attribute that is undefined keeps the fact from being sent; for those of an activity, so does null. */
type FactOf<Definition, Omitted = never> = Definition extends { id: infer Id }
  ? { id: Id; environment?: string } & Record<
      Exclude<Listed<Definition, 'attributes'>, Omitted>,
      Present | null
    > &
      Record<Listed<Definition, 'aa_only_attributes'>, Present> &
      Partial<Record<Listed<Definition, 'optional_attributes'> | Defaulted<Definition>, unknown>>
  : never;

/** Something worth knowing about how people use the app: the id of a definition, with the attributes it names. */
export type Fact = FactOf<KnownDefinition>;

/** The view of a screen, before its duration is known. */
export type ScreenViewFact = FactOf<Extract<KnownDefinition, { type: typeof SCREEN_VIEW }>, 'duration'>;

/** A fact before it is checked against its definition: values from documents can lack what their type promises. */
export interface UncheckedFact {
  id?: string | null;
  /** The back-end environment that the fact belongs to. */
  environment?: string;
  [attribute: string]: unknown;
}

export type Attributes = Record<string, unknown>;

/** What every fact says about the app, the phone and, inside an event, the attendee. */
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

/** The record for product analytics. The fact's own attributes win over the base properties. */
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
