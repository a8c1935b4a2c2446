/*
 * Works out when a session accepts questions and what to call the current moment. Custom times
 * from the settings take precedence over the session's own times. The result is written in the
 * reader's time zone with its offset, so `getTimeStatus` can parse it back to the same instant,
 * and `makeCaptions` turns that status into text.
 */
import type { LiveQAData, SessionSettings } from '@/graphql/operations/liveQA';
import type { Translate } from '@/localization/translate';
import { formatInZone, type Instant, isValidDate, parseInZone } from '@/services/dates';
import { LIVE_QA_STATUS, type LiveQAStatus } from './constants';

type Session = Pick<NonNullable<LiveQAData['session']>, 'id' | 'name' | 'startTime' | 'endTime'>;

/**
 * A session with the start and the end of the time in which it accepts questions. A missing time is an empty string.
 */
export interface QAWindow extends Session {
  startTime: string;
  endTime: string;
  timeZone: string;
  settings?: SessionSettings;
}

/**
 * Returns both times or neither: one invalid time discards the pair, so a custom start is never
 * combined with the session's end.
 */
function readCustomTimes(settings: SessionSettings | undefined, eventTimeZone: string) {
  if (!settings?.qaCustomTimeFrameEnabled) return undefined;
  const startTime = parseInZone(settings.qaStartDateTime ?? '', eventTimeZone);
  const endTime = parseInZone(settings.qaEndDateTime ?? '', eventTimeZone);
  return isValidDate(startTime) && isValidDate(endTime) ? { startTime, endTime } : undefined;
}

export function checkCustomTimeFrameInLiveQASession(
  session: Session,
  settings: SessionSettings | undefined,
  eventTimeZone = 'UTC',
  timeZone = eventTimeZone,
): QAWindow {
  const { startTime, endTime } = readCustomTimes(settings, eventTimeZone) ?? session;
  // The zone changes how a time is written, not the instant.
  const write = (time: Instant | null) => (time && isValidDate(time) ? formatInZone(time, timeZone) : '');
  return { ...session, settings, startTime: write(startTime), endTime: write(endTime), timeZone };
}

/**
 * The start is exclusive: a `now` equal to it is still `NOTSTARTED`. An end that can't be parsed
 * is NaN, and comparisons with NaN are false, so such a window stays `NOTSTARTED`.
 */
export function getTimeStatus({ startTime, endTime }: QAWindow, now: number): LiveQAStatus {
  const [start, end] = [Date.parse(startTime), Date.parse(endTime)];
  if (now > start && now < end) return LIVE_QA_STATUS.NOW;
  return now > end ? LIVE_QA_STATUS.ENDED : LIVE_QA_STATUS.NOTSTARTED;
}

const CAPTIONS = {
  [LIVE_QA_STATUS.NOTSTARTED]: 'DetailScreen-LiveQA-Not-Started',
  [LIVE_QA_STATUS.NOW]: 'DetailScreen-LiveQA-Happening-Now',
  [LIVE_QA_STATUS.ENDED]: 'DetailScreen-LiveQA-Closed-Now',
} as const;

export const makeCaptions = (status: LiveQAStatus, isModerator: boolean, translate: Translate) => ({
  status: translate(CAPTIONS[status]),
  description: isModerator ? translate('DetailScreen-LiveQA-Moderator-Only') : undefined,
});
