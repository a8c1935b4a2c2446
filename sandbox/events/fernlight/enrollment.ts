import type { EnrollmentRules, FeedbackSurvey } from '../types';
import { type Forum, fernlightId } from './forum';
import { type ProgrammeSession, programme, type SessionKey } from './programme';

const sessionIds = (...keys: SessionKey[]) => keys.map((key) => fernlightId('session', key));

export const enrollmentRules: EnrollmentRules = {
  count: { min: 1, max: 12 },
  // Everybody spends some of the last day out of doors, and there are boots for one outing each.
  groups: [{ sessionIds: sessionIds('wellWalk', 'quietStreets', 'streetTheatre'), isRequired: true }],
};

/** Talks ask whoever booked them, from a quarter of an hour before the end. Workshops ask who was there. */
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
