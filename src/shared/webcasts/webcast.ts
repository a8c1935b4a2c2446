import {
  LIVE_STATUS_VENDORS,
  PRE_MEETING_SESSION_STATUS,
  SESSION_STATUS,
  STREAM_STATUS,
  VENDOR,
  type VideoSessionStatus,
  WEBCAST_FORMAT,
} from '@/components/video/videoConstants';
import { toTime } from '@/services/dates';
import { getServerTime } from '@/services/serverTime';
import { getSessionStatus, type OptionalInstant } from './sessionStatus';

/** The fields of a webcast that the functions below read, whichever query returned it. */
export interface Webcast {
  format?: string | null;
  playerType?: string | null;
  player?: {
    id?: string | null;
    playerTypeProvider?: string | null;
    /** In milliseconds. */
    duration?: number | null;
    /** How many seconds before its session a simulated live stream begins. */
    simuliveOffset?: number | null;
    stream?: { status?: string | null } | null;
  } | null;
}

/** The last known state of a session's webcast. */
export interface WebcastStatus extends Webcast {
  id?: string | null;
  sessionId: string;
  eventId?: string | null;
  solutionType?: string | null;
  sessionStatus?: VideoSessionStatus;
}

/** Returns the vendor that serves the stream. It can differ from `playerType` if that is the platform's own player. */
export function determineVendor(webcast?: Webcast | null): string | undefined {
  const provider = webcast?.player?.playerTypeProvider;
  const isServedByAnother =
    webcast?.playerType === VENDOR.QVP && (provider === VENDOR.AMAZON_IVS || provider === VENDOR.ZOZIRA_VOD);
  return isServedByAnother ? provider : (webcast?.playerType ?? undefined);
}

export const hasLiveStatus = (webcast?: Webcast | null): boolean =>
  LIVE_STATUS_VENDORS.has(determineVendor(webcast) ?? '');

/**
 * Whether the webcast is streaming for attendees. A live stream more than five minutes before its session is a
 * rehearsal.
 */
export function isStreaming(webcast?: WebcastStatus): boolean {
  if (!webcast || !hasLiveStatus(webcast)) return false;
  const isRehearsal =
    webcast.format === WEBCAST_FORMAT.LIVE && PRE_MEETING_SESSION_STATUS.has(webcast.sessionStatus ?? '');
  return !isRehearsal && webcast.player?.stream?.status === STREAM_STATUS.PROCESSING;
}

/** Returns the current status of a recording that is played as if it were live. Only tests use this. */
export function simulatedLiveSessionStreamStatus(webcast: Webcast, start: OptionalInstant): string {
  const vendor = determineVendor(webcast);
  const { duration, simuliveOffset } = webcast.player ?? {};
  const canSimulate = vendor === VENDOR.QVP || vendor === VENDOR.ZOZIRA_VOD;
  if (webcast.format !== WEBCAST_FORMAT.PRE_RECORDED || !canSimulate || !duration) return STREAM_STATUS.ERROR;

  const begin = toTime(start) - (simuliveOffset ?? 0) * 1000;
  switch (getSessionStatus(getServerTime(), new Date(begin), new Date(begin + duration))) {
    case SESSION_STATUS.DURING:
      return STREAM_STATUS.PROCESSING;
    case SESSION_STATUS.MORE_THAN_FIVE_MIN_BEFORE:
    case SESSION_STATUS.LESS_THAN_FIVE_MIN_BEFORE:
      return STREAM_STATUS.STANDBY;
    default:
      return STREAM_STATUS.DISCONNECTED;
  }
}
