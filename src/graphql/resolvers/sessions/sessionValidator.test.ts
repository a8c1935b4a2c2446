import { type SessionRow, shapeSessionRow } from '@/database/sessions/sessionRows';
import { getSessionEnrollmentPermissionsFor, SCREEN_RULES } from './sessionValidator';

const disabled = { isDisabledSessionEnrollmentToggle: true };
const joined = { inviteeSessionStatus: 'REGISTERED' };
const seatsLeft = (count: number) => ({ totalCapacity: 1000, remainingRegistrationsCount: count });

function permissionsOf(changes: Partial<SessionRow>, registrationPath = {}) {
  const row = { id: 'talk', type: 'Session', isOpenForPlexa: true, endTime: '2999-01-01T10:00:00.000Z' };
  const sessions = [shapeSessionRow({ ...row, ...changes })];
  return getSessionEnrollmentPermissionsFor({ registrationPath }, sessions, SCREEN_RULES).get('talk');
}

test.each<[string, Partial<SessionRow>, object]>([
  ['open', {}, {}],
  ['without an end', { endTime: null }, {}],
  [
    'over, even if it is included',
    { endTime: '2001-01-01T10:00:00.000Z', isIncluded: true },
    { ...disabled, showCompletedPill: true },
  ],
  [
    'included, even if it has a fee',
    { isIncluded: true, hasFees: true },
    { ...disabled, showRequiredPill: true },
  ],
  ['joined for a fee', { ...joined, hasFees: true }, { ...disabled, showFeePill: true }],
  ['closed and full', { isOpenForPlexa: false, ...seatsLeft(0) }, { ...disabled, showClosedPill: true }],
  ['closed and joined', { ...joined, isOpenForPlexa: false }, { showClosedPill: true }],
  ['full', seatsLeft(0), { ...disabled, showCapacityFullPill: true }],
  ['full and joined', { ...joined, ...seatsLeft(0) }, { showCapacityFullPill: true }],
  ['down to its last seat', seatsLeft(1), { showLimitedSeatsPill: true }],
  ['half taken', seatsLeft(500), { showLimitedSeatsPill: true }],
  ['less than half taken', seatsLeft(510), {}],
])('returns the enrollment permissions of a session that is %s', (_, changes, permissions) => {
  expect(permissionsOf(changes)).toEqual(permissions);
});

test("if the registration can't be changed, joined sessions can't be left either, and still show their pills", () => {
  expect(permissionsOf({ ...joined, ...seatsLeft(0) }, { allowRegistrationModification: false })).toEqual({
    ...disabled,
    showCapacityFullPill: true,
  });
});
