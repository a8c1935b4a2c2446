import { eventStateErrorCodes as codes, type EventStateError } from '@/replication/eventState';
import { findLaunchProblem } from './launchError';

const error = (code: EventStateError['code'], requiresLogin = false, accessCodeRequired = false) => ({
  code,
  info: { requiresLogin, accessCodeRequired },
});

test.each([
  ['an event that is over', error(codes.CANCELED_OR_ARCHIVED_EVENT), false, 'over'],
  ['a missing access code', error(codes.RESTRICTED_EVENT, true, true), false, 'locked'],
  ['a missing login', error(codes.RESTRICTED_EVENT, true), true, undefined],
  ['a login that has ended', error(codes.AUTHENTICATION_TIMEOUT), true, undefined],
  ['a download that failed', undefined, true, 'failed'],
  ['a download that failed while people are not at the event', undefined, false, undefined],
])('%s', (_case, found, isEventWanted, problem) => {
  expect(findLaunchProblem(found, isEventWanted)).toBe(problem);
});
