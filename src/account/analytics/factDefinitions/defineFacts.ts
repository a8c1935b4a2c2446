export type Destination = 'Mixpanel' | 'Analytics' | 'AttendeeActivities';

/** Defines which attributes a fact has, and to which destinations it is sent. */
export interface FactDefinition {
  id: string;
  type?: string;
  ver?: string;
  /** Whether the attendee's id and type are sent with the fact. */
  trackAttendeeInfo?: boolean;
  /** The fact is sent to these destinations, one after another. */
  destinations: readonly Destination[];
  /** Names of the required attributes, which may be null but not undefined. */
  attributes?: readonly string[];
  optional_attributes?: readonly string[];
  defaultAttributes?: Record<string, unknown>;

  // The following fields are only for the stream of attendee activities.
  /** Has the form `object.action`, for example `exhibitor.viewed`. */
  activityType?: string;
  /** Name of the attribute that contains the id of the activity's object. */
  objectIdAttribute?: string;
  schema_version?: string;
  /** Maps names of attributes to their names in the activity's data. */
  aa_data_mapping?: Record<string, string>;
  /** Names of attributes that are not sent to the other destinations. */
  aa_only_attributes?: readonly string[];
}

export const SCREEN_VIEW = 'tar_screen_viewed';
export const LOGIN_ACTION = 'tar_login_action';
export const VERSION = '2.0';
export const PLATFORM = 'ZoziraEventsApp';

export const PRODUCT_DESTINATIONS: Destination[] = ['Mixpanel', 'Analytics'];
export const PRODUCT_AND_ACTIVITY_DESTINATIONS: Destination[] = [
  ...PRODUCT_DESTINATIONS,
  'AttendeeActivities',
];

type Traits = Omit<FactDefinition, 'id'>;

/** The names in one of the definition's lists, for example in `attributes`. */
export type NamesInList<Definition, List extends keyof Traits> =
  Definition extends Record<List, readonly (infer Name extends string)[]> ? Name : never;

/**
 * The type of the definitions that `defineFacts` returns, which combine the common fields with those of each fact. All
 * names are string literals, so that the types of the facts can be derived from them.
 */
type Defined<Common, Facts> = {
  [Id in keyof Facts]: Omit<Common, keyof Facts[Id] | 'attributes'> &
    Omit<Facts[Id], 'attributes'> & { id: Id; attributes: NamesInList<Common | Facts[Id], 'attributes'>[] };
}[keyof Facts];

/**
 * Defines facts of one type, by their ids. Each has the common fields and its own, which replace common ones of the
 * same name. Only `attributes` are appended to the common ones.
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

/** Returns an `aa_data_mapping` for attributes that keep their names. */
export const sameNames = (...names: string[]): Record<string, string> =>
  Object.fromEntries(names.map((name) => [name, name]));
