/*
 * Turns a session's time and place into a list of facts, each an icon with one or more lines of
 * text. A detail that is missing adds no fact, so the list can be empty, and the time comes before
 * the place. The formatters are passed in, so the function needs no React context.
 */
import type { IconName } from '@/components/icons/Icon';
import type { LocaleToolkit } from '@/localization/localeToolkit';
import { sessionTestIds } from './testIds';

interface PlacedSession {
  startTime?: string | null;
  endTime?: string | null;
  locationName?: string | null;
}

export interface SessionFact {
  icon: IconName;
  lines: { text: string; testID: string }[];
}

const { START_DATE, TIME_RANGE, LOCATION_NAME } = sessionTestIds;
const DAY = { weekday: 'long', month: 'long', day: 'numeric' } as const;
const TIME = { hour: 'numeric', minute: 'numeric' } as const;

/** When and where a session is, as far as its planner has said. */
export function listSessionFacts(
  { startTime, endTime, locationName }: PlacedSession,
  { formatDate, formatDateRange }: Pick<LocaleToolkit, 'formatDate' | 'formatDateRange'>,
): SessionFact[] {
  const facts: SessionFact[] = [];
  if (startTime) {
    // Without an end, the line shows the start time alone. An end without a start is ignored, and
    // the line for the day comes from the start only.
    const hours = endTime ? formatDateRange(startTime, endTime, TIME) : formatDate(startTime, TIME);
    facts.push({
      icon: 'schedule_medium',
      lines: [
        { text: formatDate(startTime, DAY), testID: START_DATE },
        { text: hours, testID: TIME_RANGE },
      ],
    });
  }
  if (locationName) {
    facts.push({ icon: 'location_marker', lines: [{ text: locationName, testID: LOCATION_NAME }] });
  }
  return facts;
}
