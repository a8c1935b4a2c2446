/*
 * Checks which warning, if any, a student gets before removing a session, by comparing the
 * translated header.
 */
import { createTranslate } from '@/localization/translate';
import { getRemovalWarning } from './removalWarning';

/**
 * Gives no warning by itself, so each row's changes alone decide the outcome.
 */
const booked = {
  id: 'tasting',
  isInSchedule: true,
  isIncluded: false,
  isOpenForPlexa: true,
  associatedRegistrationTypes: [],
  isCapacityFull: false,
  remainingCapacityInPercentage: null,
  startTime: null,
};

// The limit of 50 percent is inclusive. A closed session takes precedence over a full one, and
// registration types match regardless of case.
test.each([
  [{ remainingCapacityInPercentage: '50' }, 'Limited capacity'],
  [{ remainingCapacityInPercentage: '51' }, undefined],
  [{ remainingCapacityInPercentage: '0' }, undefined],
  [{ isCapacityFull: true }, 'Capacity full'],
  [{ isCapacityFull: true, isOpenForPlexa: false }, 'Session closed'],
  [{ associatedRegistrationTypes: ['speaker'] }, 'Unregister from session?'],
  [{ associatedRegistrationTypes: ['STUDENT'] }, undefined],
  [{ isInSchedule: false, isIncluded: true, isOpenForPlexa: false }, undefined],
])('a student who removes a session with %j sees the warning: %s', (changes, header) => {
  const warning = getRemovalWarning({ ...booked, ...changes }, 'Student', createTranslate('en-US', {}));
  expect(warning?.headerText).toBe(header);
});
