/*
 * Answers queries about sessions and their webcasts, issues playback signatures and records who is
 * watching. A stream's status follows the session's schedule until the stream action sets another
 * one, which is also published to subscribers. Check-ins and heartbeats are appended to one list
 * in memory, from which the viewer count and the report are drawn. The ids of webcasts, players
 * and streams are built from the session id, so details and messages refer to the same objects.
 */
import { randomBytes } from 'node:crypto';
import { publicChannel } from '../../documents';
import type { DemoEvent } from '../../events/types';
import type { Login } from '../../logins';
import { HttpError } from '../../service';
import { type CreateResolvers, createServiceError, requireLogin } from './endpoint';

/**
 * Names just the fields that are read here. Documents are cast to it without a check at run time.
 */
interface SessionDocument {
  id: string;
  name: string;
  startTime: string;
  endTime: string;
  isIncluded?: boolean;
}

/**
 * The mode is whatever the client sent, or HEARTBEAT for entries that come from heartbeatV2.
 */
interface Encounter {
  attendeeId: string;
  sessionId: string;
  mode: string;
  time: string;
  secondsPlayed?: number;
}

/** The live streams of sessions: their state, who may watch them, and who does. */
export const createSessionResolvers: CreateResolvers = (world, topics) => {
  const { documents } = world;
  // Entries stay in the order of their arrival, which getSessionLiveViewerCount relies on.
  const encounters: Encounter[] = [];
  /** Statuses that were set on the control page, by session id. */
  const streamStatuses = new Map<string, string>();

  const findSession = ({ environment }: DemoEvent, id: string) =>
    documents.find(environment, 'Session', id) as unknown as SessionDocument | undefined;

  // A session that is included for everybody needs no schedule entry. Otherwise the attendee must
  // be registered in an entry whose key is the session id followed by the attendee id.
  function isEnrolled({ event, attendee }: Login, { id, isIncluded }: SessionDocument): boolean {
    const entry = documents.find(event.environment, 'AttendeeSchedule', `${id}/${attendee.id}`);
    return Boolean(isIncluded) || entry?.inviteeSessionStatus === 'REGISTERED';
  }

  // Whether a session is virtual depends only on whether the event has a webcast for it.
  function describeSession(login: Login, session: SessionDocument) {
    const webcast = describeWebcast(login.event, session);
    return {
      id: session.id,
      name: session.name,
      start: session.startTime,
      end: session.endTime,
      virtual: webcast !== null,
      status: 'Active',
      enrolled: isEnrolled(login, session),
      feedbackSurvey: login.event.feedbackSurveys?.find(({ sessionId }) => sessionId === session.id),
      webcast,
    };
  }

  // Returns null for a session without a webcast. The stream action builds the same webcast and
  // player ids for its messages, so a change to their prefixes must be made in both places.
  function describeWebcast({ webcasts = [] }: DemoEvent, session: SessionDocument) {
    const webcast = webcasts.find(({ sessionId }) => sessionId === session.id);
    if (!webcast) return null;
    const { format, duration } = webcast;
    return {
      id: `webcast-${session.id}`,
      sessionId: session.id,
      format,
      provider: 'Amazon IVS',
      playerType: 'Amazon IVS',
      solutionType: 'Embedded',
      simulatedLive: format === 'Pre_recorded',
      onDemandVideo: false,
      player: {
        id: `player-${session.id}`,
        videoId: `video-${session.id}`,
        videoUrl: `${world.origin}/streams/live/${session.id}/index.m3u8`,
        playerTypeProvider: 'Amazon IVS',
        duration,
        stream: {
          id: `stream-${session.id}`,
          status: streamStatuses.get(session.id) ?? scheduledStatus(session),
        },
      },
    };
  }

  // Accepts a full id or part of a name in any case, so "town" finds "Town hall". Only sessions
  // with a webcast are considered, and the first match across the events wins.
  function findStreamed(idOrName: string) {
    for (const event of world.events) {
      for (const { sessionId: id } of event.webcasts ?? []) {
        const name = findSession(event, id)?.name.toLowerCase();
        if (id === idOrName || name?.includes(idOrName.toLowerCase())) return { event, id };
      }
    }
    throw new HttpError(404, { message: 'No such session is streamed.' });
  }

  return {
    fields: {
      sessionDetail({ id }: { id: string }, caller) {
        const login = requireLogin(caller);
        const session = findSession(login.event, id);
        return session ? describeSession(login, session) : null;
      },

      searchSessions({ criteria }: { criteria: SearchCriteria }, caller) {
        const login = requireLogin(caller);
        const { sessionIds, timeframes, pageCriteria } = criteria;
        const sessions = documents.list('Session', [
          publicChannel(login.event),
        ]) as unknown as SessionDocument[];
        // A missing filter lets everything through, and a session must pass both. Time frames
        // match on overlap, not on containment: a session from 10:00 to 11:00 matches 10:30 to
        // 12:00 but not 11:00 to 12:00, since merely touching doesn't count.
        const found = sessions.filter(
          ({ id, startTime, endTime }) =>
            (!sessionIds || sessionIds.includes(id)) &&
            (!timeframes || timeframes.some(({ start, end }) => startTime < end && endTime > start)),
        );
        return {
          data: found.slice(0, pageCriteria?.limit ?? 50).map((session) => describeSession(login, session)),
        };
      },

      generateWebcastSignatureV2({ sessionId }: { sessionId: string }, caller) {
        const login = requireLogin(caller);
        const session = findSession(login.event, sessionId);
        // An unknown session gets the same answer as one that the attendee isn't enrolled in.
        if (!session || !isEnrolled(login, session))
          throw createServiceError('Only participants may watch.', '403');
        const signature = randomBytes(24).toString('base64url');
        // Remembers which session the signature was issued for. The 24 random bytes give 32
        // characters that can stand in a URL without escaping.
        world.playbackTokens.set(signature, sessionId);
        return { signature };
      },

      publishEncounter({ sessionId, encounterMode, time, relativeTime }: EncounterInput, caller) {
        const attendeeId = requireLogin(caller).attendee.id;
        // The client's time is kept if it sends one. It doesn't affect the viewer count, which
        // goes by the order of arrival.
        encounters.push({
          attendeeId,
          sessionId,
          mode: encounterMode,
          time: time ?? new Date().toISOString(),
          secondsPlayed: relativeTime,
        });
        return true;
      },

      heartbeatV2({ heartbeatInput }: { heartbeatInput: HeartbeatInput }, caller) {
        const attendeeId = requireLogin(caller).attendee.id;
        const { entityId: sessionId, elapsedPlayTimeSeconds: secondsPlayed } =
          heartbeatInput.videoActivity ?? {};
        const time = new Date().toISOString();
        // A heartbeat without video activity can't be assigned to a session, so it is not recorded
        // and the reply says so.
        if (sessionId) encounters.push({ attendeeId, sessionId, mode: 'HEARTBEAT', time, secondsPlayed });
        return { encounterPublished: sessionId !== undefined };
      },

      getSessionLiveViewerCount({ sessionId }: { sessionId: string }, caller) {
        requireLogin(caller);
        // Later entries overwrite earlier ones with the same key, so the map ends up with the last
        // mode of each attendee. Somebody who sent a heartbeat and then CHECKOUT isn't counted,
        // but is again after another heartbeat. Several heartbeats of one attendee count once.
        const last = new Map(
          encounters
            .filter((encounter) => encounter.sessionId === sessionId)
            .map((e) => [e.attendeeId, e.mode]),
        );
        return { liveViewers: [...last.values()].filter((mode) => mode !== 'CHECKOUT').length };
      },

      // The arguments serve as the filter: a message is delivered if it matches each one that is
      // given, and those left out match everything.
      onUpdateWebcastLiveStatus(wanted: WebcastFilter, caller) {
        requireLogin(caller);
        return topics.subscribe('onUpdateWebcastLiveStatus', wanted);
      },

      onUpdateWebcastConfig(wanted: WebcastFilter, caller) {
        requireLogin(caller);
        return topics.subscribe('onUpdateWebcastConfig', wanted);
      },
    },
    actions: {
      stream: {
        label: 'Start or finish a live stream',
        fields: {
          sessionId: 'the id of a streamed session or words of its name, such as Town hall',
          streamStatus: 'Processing (on the air), Finished, Standby or Disconnected',
        },
        run({ sessionId, streamStatus }) {
          const { event, id } = findStreamed(String(sessionId));
          // Stored before the message goes out, so a client that reacts by querying the session
          // gets the new status. From now on it takes the place of the scheduled one.
          streamStatuses.set(id, String(streamStatus));
          // Subscriptions compare their arguments with these fields by name, so the names must
          // agree with WebcastFilter.
          topics.publish('onUpdateWebcastLiveStatus', {
            eventId: event.id,
            sessionId: id,
            webcastId: `webcast-${id}`,
            playerId: `player-${id}`,
            streamStatus,
          });
          return { changed: true };
        },
      },
    },
    reports: { encounters: () => encounters },
  };
};

interface SearchCriteria {
  pageCriteria?: { limit?: number };
  timeframes?: { start: string; end: string }[];
  sessionIds?: string[];
}

interface EncounterInput {
  sessionId: string;
  encounterMode: string;
  time?: string;
  relativeTime?: number;
}

interface HeartbeatInput {
  videoActivity?: { entityId: string; elapsedPlayTimeSeconds?: number };
}

/**
 * The keys must be fields of the published messages, since a given argument without a counterpart
 * would never match.
 */
type WebcastFilter = Record<'webcastId' | 'sessionId' | 'eventId', string | undefined>;

/**
 * The start belongs to the running time and the end doesn't: a session from 10:00 to 11:00 is
 * Processing at exactly 10:00 and Finished at exactly 11:00. The comparison is textual and needs
 * UTC times in the format of toISOString.
 */
function scheduledStatus({ startTime, endTime }: SessionDocument): string {
  const now = new Date().toISOString();
  if (now < startTime) return 'Standby';
  return now < endTime ? 'Processing' : 'Finished';
}
