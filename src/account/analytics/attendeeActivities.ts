/*
 * Holds the rules of the attendee activity stream and builds its records. validateDefinition()
 * judges a definition alone, while verifyFact() judges a single fact together with the base
 * properties. buildAttendeeActivityFact() then turns the attributes picked from such a fact into a
 * record; it relies on those checks and does none itself.
 */
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { Logger } from '@/services/logging/logger';
import type { FactDefinition } from './factDefinitions';
import type { Attributes, BaseProperties } from './facts';

const REQUIRED = ['account_id', 'attendee_id', 'attendee_type', 'event_name', 'environment'];

/**
 * Both halves have to use the same style, lower case with underscores or camel case:
 * `event.viewed_home` and `event.viewedHome` match, `live_qa.askQuestion` does not. Digits are not
 * allowed in either.
 */
const ACTIVITY_TYPE = /^[a-z]+(_[a-z]+)*\.[a-z]+(_[a-z]+)*$|^[a-z][A-Za-z]*\.[a-z][A-Za-z]*$/;

const logger = new Logger('Analytics.attendeeActivities');

/** Whether the stream of attendee activities accepts facts with this definition. Logs why not. */
export function validateDefinition({ id, activityType, objectIdAttribute }: FactDefinition): boolean {
  const refuse = (reason: string) => {
    logger.warn(reason, id);
    return false;
  };
  if (!activityType) return refuse('AttendeeActivities fact must include an activityType');
  if (!ACTIVITY_TYPE.test(activityType)) {
    return refuse('AttendeeActivities fact must have valid activityType of form <object>.<action>');
  }
  if (!objectIdAttribute) return refuse('AttendeeActivities fact must have an objectIdAttribute specified');
  return true;
}

/** Returns the names of the attributes that a fact needs in addition for its attendee activity. */
export const getIncludedAttributesFromDefinition = ({
  aa_only_attributes = [],
  objectIdAttribute,
}: FactDefinition): string[] => [...aa_only_attributes, ...(objectIdAttribute ? [objectIdAttribute] : [])];

/** Whether the fact and the base properties together have all attributes that the attendee activity requires. */
export function verifyFact(
  fact: Attributes,
  baseProperties: Partial<BaseProperties>,
  definition: FactDefinition,
  warn = true,
): boolean {
  const {
    objectIdAttribute,
    aa_only_attributes = [],
    aa_data_mapping = {},
    optional_attributes = [],
  } = definition;
  // Null and undefined are both missing, but false, 0 and an empty string are not.
  const isMissing = (name: string) => (fact[name] ?? baseProperties[name] ?? null) === null;
  // Stricter than isMissing(): an empty id counts as missing, too.
  const lacksObject = objectIdAttribute && !fact[objectIdAttribute] && !baseProperties[objectIdAttribute];
  // An attribute that is mapped into the record is needed unless the definition lists it as
  // optional.
  const needed = Object.keys(aa_data_mapping).filter((name) => !optional_attributes.includes(name));

  // Collects the problems before logging, but of the REQUIRED names it lists only the first
  // missing one: without account and attendee, just `account_id` is reported.
  const problems = [
    ...(lacksObject ? ['Fact or baseProperties is missing objectIdAttribute'] : []),
    ...REQUIRED.filter(isMissing)
      .slice(0, 1)
      .map((name) => `baseProperties or fact missing field ${name}`),
    ...[...aa_only_attributes, ...needed]
      .filter(isMissing)
      .map((name) => `fact or baseProperties is missing attribute ${name}`),
  ];
  if (warn) for (const problem of problems) logger.warn(problem, fact, baseProperties);
  return problems.length === 0;
}

/** Builds the record for the stream of attendee activities. Base properties overwrite other fields of the same name. */
export function buildAttendeeActivityFact(
  verifiedFact: Attributes,
  baseProperties: Partial<BaseProperties>,
  definition: FactDefinition,
  timestamp: number,
): Attributes {
  const { objectIdAttribute = '', aa_data_mapping = {}, aa_only_attributes = [] } = definition;
  // Renames attributes: with the mapping `{ entity_id: 'exhibitorId' }`, an `entity_id` of `X`
  // becomes `data.exhibitorId`.
  const mapped = Object.entries(aa_data_mapping).map(([attribute, key]) => [
    key,
    verifiedFact[attribute] ?? baseProperties[attribute],
  ]);
  // An empty object id falls through to the event's id. The values of `aa_only_attributes` can be
  // read from verifiedFact alone, because Analytics.verifyFact() has already filled them in from
  // the base properties.
  return {
    type: 'aa_attendee_activities',
    time: timestamp,
    ts: timestamp,
    activity_id: randomUUID(),
    activity_type: definition.activityType,
    schema_version: definition.schema_version ?? 'v1',
    object_id:
      verifiedFact[objectIdAttribute] || baseProperties[objectIdAttribute] || baseProperties.event_id,
    data: {
      platform: 'ZoziraMeetMobile',
      ...Object.fromEntries(mapped),
      ...Object.fromEntries(aa_only_attributes.map((name) => [name, verifiedFact[name]])),
    },
    ...baseProperties,
  };
}
