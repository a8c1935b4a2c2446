/*
 * Checks when a survey is open and whom it is offered to, with fixed times instead of the clock.
 */
import { getSurveyStatus, isEligible } from './surveyStatus';

const at = (time: string) => `2030-05-01T${time}Z`;
const limited = { surveyAvailability: 'Limited', startOffset: 15, startTimeUnit: 'MINUTES' };

// 15 minutes before 10:00 is 09:45, so the first two rows lie a minute on either side of the
// opening. With 2 hours it opens at 08:00.
test.each([
  [limited, '09:44', 'NotStarted'],
  [limited, '09:46', 'Open'],
  [{ ...limited, startOffset: 2, startTimeUnit: 'HOURS' }, '08:01', 'Open'],
  [{ ...limited, surveyAvailability: 'Always' }, '06:00', 'Open'],
  [{ ...limited, closeDate: at('12:00') }, '12:01', 'Closed'],
])('a survey with %j, for a session that ends at 10:00, is at %s %s', (survey, now, status) => {
  expect(getSurveyStatus(survey, at('10:00'), Date.parse(at(now)))).toBe(status);
});

// Each person is logged in unless the row says otherwise. Being enrolled doesn't make someone a
// participant, and without an audience enrollment decides.
test.each([
  ['AllEventRegistrants', {}, true],
  ['AllEventRegistrants', { isLoggedIn: false }, false],
  ['SessionParticipants', { enrolled: true }, false],
  ['SessionParticipants', { participant: true }, true],
  ['SessionRegistrants', {}, false],
  [null, { enrolled: true }, true],
])('a survey for %s is offered to %j: %s', (audience, person, isOffered) => {
  expect(isEligible(audience, { isLoggedIn: true, enrolled: false, participant: false, ...person })).toBe(
    isOffered,
  );
});
