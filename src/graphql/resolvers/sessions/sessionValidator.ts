import type { SessionRecord } from '@/database/sessions/sessionRows';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';
import {
  Capacity,
  ClosedSession,
  CompletedSession,
  type EventData,
  HasFees,
  IncludedSession,
  RegistrationModification,
  type Rule,
} from './enrollmentRules';

type RuleFactory = (options: { eventData: EventData }) => Rule;

const RULES = {
  REGISTRATION_MODIFICATION: (options) => new RegistrationModification(options),
  COMPLETED_SESSION: () => new CompletedSession(),
  INCLUDED_SESSION: () => new IncludedSession(),
  HAS_FEES: () => new HasFees(),
  CLOSED_SESSION: () => new ClosedSession(),
  CAPACITY: () => new Capacity(),
} satisfies Record<string, RuleFactory>;

type RuleId = keyof typeof RULES;

export const SCREEN_RULES: RuleId[] = [
  'REGISTRATION_MODIFICATION',
  'COMPLETED_SESSION',
  'INCLUDED_SESSION',
  'HAS_FEES',
  'CLOSED_SESSION',
  'CAPACITY',
];

const DEFAULT_RULES: RuleId[] = ['REGISTRATION_MODIFICATION'];

function getRule(id: RuleId): RuleFactory {
  if (!Object.hasOwn(RULES, id))
    throw new Error(`sessionValidator.getRulesForValidation ${id} rule not found`);
  return RULES[id];
}

const getRulesForValidation = (ids = DEFAULT_RULES): RuleFactory[] => ids.map(getRule);

function permissionForSession(
  eventData: EventData,
  rules: RuleFactory[],
  session: SessionRecord,
): EnrollmentPermissions {
  let permissions: EnrollmentPermissions = {};
  for (const createRule of rules) {
    const result = createRule({ eventData }).validateAndModify(session, permissions);
    permissions = result.permissions;
    if (result.isValidated) break;
  }
  return permissions;
}

const permissionsForSessionList = (eventData: EventData, rules: RuleFactory[], sessions: SessionRecord[]) =>
  new Map(sessions.map((session) => [session.id, permissionForSession(eventData, rules, session)]));

/** Returns, by session id, whether the user may join or leave the session, and the pill that explains it. */
export const getSessionEnrollmentPermissionsFor = (
  eventData: EventData,
  sessions: SessionRecord[],
  ruleIds?: RuleId[],
): Map<string, EnrollmentPermissions> =>
  permissionsForSessionList(eventData, getRulesForValidation(ruleIds), sessions);
