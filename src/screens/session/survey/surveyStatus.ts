import { SessionSurveyAvailability, SurveyAudience, SurveyTimeUnit } from '@/graphql/enums/surveys';
import type { ValueOf } from '@/graphql/enums/valueOf';

export const SURVEY_STATUS = { NOT_STARTED: 'NotStarted', OPEN: 'Open', CLOSED: 'Closed' } as const;
type SurveyStatus = ValueOf<typeof SURVEY_STATUS>;

/** The menu entry for a session's feedback survey. */
export interface SurveyEntry {
  status: SurveyStatus;
  isDisabled: boolean;
  subtitle?: string;
  onPress: (origin: 'surveyMenuItem' | 'takeSurveyButton') => void;
}

/** Whether the user is logged in, has added the session, and has taken part in it. */
export interface Attendance {
  isLoggedIn: boolean;
  enrolled: boolean;
  participant: boolean;
}

export function isEligible(
  audience: string | null,
  { isLoggedIn, enrolled, participant }: Attendance,
): boolean {
  if (!isLoggedIn) return false;
  if (audience === SurveyAudience.AllEventRegistrants) return true;
  return audience === SurveyAudience.SessionParticipants ? participant : enrolled;
}

interface SurveyTimes {
  surveyAvailability?: string | null;
  /** How long before the session's end a limited survey opens, in `startTimeUnit`. */
  startOffset?: number | null;
  startTimeUnit?: string | null;
  closeDate?: string | null;
}

const MINUTE = 60_000;
const UNITS: Record<string, number> = {
  [SurveyTimeUnit.Hours]: 60 * MINUTE,
  [SurveyTimeUnit.Days]: 24 * 60 * MINUTE,
};

/** Returns the timestamp at which the survey opens, or `NaN` if it is always open. */
export function getOpeningTime(
  { surveyAvailability, startOffset, startTimeUnit }: SurveyTimes,
  sessionEnd: string | null,
): number {
  if (surveyAvailability !== SessionSurveyAvailability.Limited) return Number.NaN;
  return Date.parse(sessionEnd ?? '') - (startOffset ?? 0) * (UNITS[startTimeUnit ?? ''] ?? MINUTE);
}

/** Returns the survey's status at the time `now`. A missing date neither closes the survey nor delays it. */
export function getSurveyStatus(survey: SurveyTimes, sessionEnd: string | null, now: number): SurveyStatus {
  if (now > Date.parse(survey.closeDate ?? '')) return SURVEY_STATUS.CLOSED;
  return now < getOpeningTime(survey, sessionEnd) ? SURVEY_STATUS.NOT_STARTED : SURVEY_STATUS.OPEN;
}
