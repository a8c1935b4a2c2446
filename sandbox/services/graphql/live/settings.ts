/*
 * Reads and changes the Q&A settings that are kept on a session's interactions. Both
 * updateSessionSettings, for moderators, and the switchQA action end in save, which changes the
 * shared object and publishes the new settings to the subscribers of onUpdateSessionSettings.
 * Times entered by moderators pass through toInstant first, so that the window is stored in UTC.
 * Moderator roles are handled here as well: one action grants them on the attendee and a report
 * lists them.
 */
import { readZone } from '../../../events/eventClock';
import { createStableGuid } from '../../../events/ids';
import type { DemoEvent } from '../../../events/types';
import { HttpError } from '../../../service';
import {
  findInteractions,
  getInteractionsByName,
  type SessionInteractions,
} from '../../../sessionInteractions';
import { type CreateResolvers, createServiceError, requireLogin } from '../endpoint';
import {
  getSessionIds,
  requireModeratorAccess,
  requireSessionAccess,
  SESSION_HINT,
  type SessionIds,
} from './access';

interface WindowInput {
  qaCustomTimeFrameEnabled?: boolean;
  qaStartDateTime?: string;
  qaEndDateTime?: string;
}

/**
 * Whether a custom time frame is enabled isn't stored but follows from the presence of a window,
 * so the two can't contradict each other.
 */
const describeSettings = (interactions: SessionInteractions) => ({
  ...getSessionIds(interactions),
  qaEnabled: interactions.qaEnabled,
  qaCustomTimeFrameEnabled: Boolean(interactions.window),
  qaStartDateTime: interactions.window?.start,
  qaEndDateTime: interactions.window?.end,
  autoModerationEnabled: interactions.autoModerationEnabled,
});

/** The settings of a session's Q&A: whether and when it takes questions, and who moderates it. */
export const createQASettingsResolvers: CreateResolvers = (world, topics) => {
  /**
   * Converts a time that a moderator has entered to UTC. The app sends the local time at the venue with a "Z", which
   * has no meaning.
   */
  function toInstant({ environment, id }: DemoEvent, text = ''): string {
    const wallClock = Date.parse(text);
    // A missing time is refused here too, because its default can't be parsed.
    if (Number.isNaN(wallClock)) throw createServiceError('The time is not valid.', '400');
    const offsetAt = readZone(String(world.documents.find(environment, 'Event', id)?.zoneId ?? 'UTC'));
    // The zone's offset depends on the instant, which is only known once the offset is. So the
    // entered time is first read as UTC to get a rough instant, and the offset there gives the
    // final result. This matters near a clock change: if the offset goes from +1 to +2 hours at
    // 01:00 UTC, an entered 01:30 first gives 23:30 of the day before, where the offset is still
    // +1, and so ends as 00:30 UTC.
    const guess = wallClock - offsetAt(new Date(wallClock));
    return new Date(wallClock - offsetAt(new Date(guess))).toISOString();
  }

  // Changes the object in place, so that everything that holds these interactions sees the new
  // settings. Object.assign also copies undefined values, which is how `{ window: undefined }`
  // removes a window.
  function save(interactions: SessionInteractions, change: Partial<SessionInteractions>) {
    const settings = describeSettings(Object.assign(interactions, change));
    topics.publish('onUpdateSessionSettings', settings);
    return settings;
  }

  return {
    fields: {
      getEventSettings(_: unknown, caller) {
        const { sessionQA, moderatorApprovalLimit } = requireLogin(caller).event;
        const liveDisplayShortUrl = `${world.origin}/websites/live`;
        return { qaEnabled: Boolean(sessionQA), liveDisplayShortUrl, moderatorApprovalLimit };
      },

      /** Needs no login, since the event guide also links to the Q&A for users who aren't logged in. */
      getSessionSettingsForAttendee({ sessionId }: SessionIds, { login }) {
        // A login limits the search to its own event. Otherwise all events are searched in order
        // and the first one with matching interactions counts.
        const events = login ? [login.event] : world.events;
        const interactions = events.map((event) => findInteractions(world, event, sessionId)).find(Boolean);
        return interactions && describeSettings(interactions);
      },

      getSessionCodes(ids: SessionIds, caller) {
        requireModeratorAccess(world, ids, caller);
        // The codes are derived from the session id instead of being stored; the kind keeps the
        // two apart.
        const code = (kind: string) => createStableGuid(kind, ids.sessionId).slice(0, 6).toUpperCase();
        return { ...ids, accessCode: code('access'), locationCode: code('location') };
      },

      updateSessionSettings({ input, ...ids }: SessionIds & { input: WindowInput }, caller) {
        const { interactions } = requireModeratorAccess(world, ids, caller);
        // Without a window, the session's own hours decide again when questions are taken. Any
        // times in the input are ignored.
        if (!input.qaCustomTimeFrameEnabled) return save(interactions, { window: undefined });
        const start = toInstant(interactions.event, input.qaStartDateTime);
        const end = toInstant(interactions.event, input.qaEndDateTime);
        // Both values come from toISOString, so comparing them as text orders them by time. Equal
        // times pass.
        if (end < start) throw createServiceError('The end is before the start.', '400');
        return save(interactions, { window: { start, end } });
      },

      onUpdateSessionSettings(ids: SessionIds, caller) {
        requireSessionAccess(world, ids, caller);
        return topics.subscribe('onUpdateSessionSettings', ids);
      },
    },
    actions: {
      switchQA: {
        label: 'Open, close or switch off the Q&A of a session',
        fields: { session: SESSION_HINT, state: 'open (for an hour), closed or off' },
        run({ session, state }) {
          const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
          // At 12:00, "open" gives a window from 11:00 to 13:00 and "closed" one from 11:00 to
          // 11:59. Any other state gets the open window, and "off" disables the Q&A besides.
          const window = { start: inMinutes(-60), end: inMinutes(state === 'closed' ? -1 : 60) };
          return save(getInteractionsByName(world, session), { qaEnabled: state !== 'off', window });
        },
      },
      appointModerator: {
        label: 'Let somebody moderate a session, from their next login on',
        fields: { session: SESSION_HINT, email: 'maren@fernlight.example' },
        run({ session, email }) {
          const { event, sessionId } = getInteractionsByName(world, session);
          const attendee = event.attendees.find((candidate) => candidate.email === email);
          if (!attendee) throw new HttpError(404, { message: 'There is no such attendee.' });
          // The set keeps the session id from being listed twice when somebody is appointed again,
          // and it starts empty for an attendee without this role.
          const sessions = new Set(attendee.roles?.SESSION_MODERATOR).add(sessionId);
          attendee.roles = { ...attendee.roles, SESSION_MODERATOR: [...sessions] };
          return attendee.roles;
        },
      },
    },
    reports: {
      moderators: () =>
        world.events.flatMap(({ environment, attendees }) =>
          attendees.flatMap(({ email, roles }) => {
            const nameOf = (id: string) => world.documents.find(environment, 'Session', id)?.name;
            // The global role outweighs single sessions. Attendees with neither role are left out
            // of the report.
            const moderates = roles?.GLOBAL_MODERATOR
              ? 'every session'
              : roles?.SESSION_MODERATOR?.map(nameOf);
            return moderates ? [{ email, moderates }] : [];
          }),
        ),
    },
  };
};
