import type { EnrollmentRules, FeedbackSurvey } from '../types';
import { type Forum, fernlightId } from './forum';
import { type ProgrammeSession, programme, type SessionKey } from './programme';

const sessionIds = (...keys: SessionKey[]) => keys.map((key) => fernlightId('session', key));

export const enrollmentRules: EnrollmentRules = {
  count: { min: 1, max: 12 },
  // Attendees have to take part in one of the outdoor sessions on the last day, and can't take part in a second one.
  groups: [{ sessionIds: sessionIds('wellWalk', 'quietStreets', 'streetTheatre'), isRequired: true }],
};

/**
 * Creates the feedback surveys. For workshops, they go to the participants; for other sessions, to everybody who has
 * booked, from 15 minutes before the end.
 */
export function createFeedbackSurveys({ id, clock, website }: Forum): FeedbackSurvey[] {
  return Object.entries<ProgrammeSession>(programme)
    .filter(([, { format }]) => format !== 'Social')
    .map(([key, { format }]) => ({
      sessionId: id('session', key),
      surveyUrl: website(`fernlight/session-feedback?session=${key}`),
      closeDate: clock.at(10, '00:00'),
      ...(format === 'Workshop'
        ? { audience: 'SessionParticipants', surveyAvailability: 'Always' }
        : {
            audience: 'SessionRegistrants',
            surveyAvailability: 'Limited',
            startOffset: 15,
            startTimeUnit: 'MINUTES',
          }),
    }));
}
