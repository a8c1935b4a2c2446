export type Destination = 'Mixpanel' | 'Analytics' | 'AttendeeActivities';

/** What a fact has to bring and where it goes. */
export interface FactDefinition {
  id: string;
  type?: string;
  ver?: string;
  /** Whether the attendee's id and kind go along. */
  trackAttendeeInfo?: boolean;
  /** In the order of sending. */
  destinations: readonly Destination[];
  /** The fact itself has to bring them; null will do. */
  attributes?: readonly string[];
  optional_attributes?: readonly string[];
  defaultAttributes?: Record<string, unknown>;

  // For the stream of attendee activities only.
  /** Of the form object.action. */
  activityType?: string;
  /** The attribute with the id of the activity's object. */
  objectIdAttribute?: string;
  schema_version?: string;
  /** From the attribute's name to its name in the activity's data. */
  aa_data_mapping?: Record<string, string>;
  /** Kept out of the records for the other destinations. */
  aa_only_attributes?: readonly string[];
}

export const SCREEN_VIEW = 'tar_screen_viewed';
export const LOGIN_ACTION = 'tar_login_action';
export const VERSION = '2.0';
export const PLATFORM = 'ZoziraEventsApp';

export const PRODUCT: Destination[] = ['Mixpanel', 'Analytics'];
export const PRODUCT_AND_ACTIVITIES: Destination[] = [...PRODUCT, 'AttendeeActivities'];

type Traits = Omit<FactDefinition, 'id'>;

/** The names in one of a definition's lists. */
export type Listed<Definition, List extends keyof Traits> =
  Definition extends Record<List, readonly (infer Name extends string)[]> ? Name : never;

/** Keeps every name as it is written, since the type of a fact is made from them. */
type Defined<Common, Facts> = {
  [Id in keyof Facts]: Omit<Common, keyof Facts[Id] | 'attributes'> &
    Omit<Facts[Id], 'attributes'> & { id: Id; attributes: Listed<Common | Facts[Id], 'attributes'>[] };
}[keyof Facts];

/**
 * The facts of one type: what they have in common, then each by its id with what it does otherwise.
 * Only its attributes don't replace the common ones, but come after them.
 */
export const defineFacts = <const Common extends Traits, const Facts extends Record<string, Partial<Traits>>>(
  common: Common,
  facts: Facts,
) =>
  Object.entries(facts).map(([id, traits]): unknown => ({
    id,
    ...common,
    ...traits,
    attributes: [...(common.attributes ?? []), ...(traits.attributes ?? [])],
  })) as Defined<Common, Facts>[];

/** A data mapping for attributes that keep their names. */
export const sameNames = (...names: string[]): Record<string, string> =>
  Object.fromEntries(names.map((name) => [name, name]));
