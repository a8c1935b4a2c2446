import { readZone } from '../../../events/eventClock';
import { guidOf } from '../../../events/ids';
import type { DemoEvent } from '../../../events/types';
import { findHall, getHallByName, type Hall } from '../../../halls';
import { Refusal } from '../../../service';
import { type CreateArea, refuse, requireLogin } from '../endpoint';
import { enterAsModerator, enterHall, idsOf, SESSION_HINT, type SessionIds } from './access';

interface WindowInput {
  qaCustomTimeFrameEnabled?: boolean;
  qaStartDateTime?: string;
  qaEndDateTime?: string;
}

const describeSettings = (hall: Hall) => ({
  ...idsOf(hall),
  qaEnabled: hall.qaEnabled,
  qaCustomTimeFrameEnabled: Boolean(hall.window),
  qaStartDateTime: hall.window?.start,
  qaEndDateTime: hall.window?.end,
  autoModerationEnabled: hall.autoModerationEnabled,
});

/** Whether and when a session takes questions, and who moderates it. */
export const createQASettingsArea: CreateArea = (world, topics) => {
  /** Moderators send what the venue's clocks show, with a "Z" that means nothing. */
  function toInstant({ environment, id }: DemoEvent, text = ''): string {
    const wallClock = Date.parse(text);
    if (Number.isNaN(wallClock)) throw refuse('The time is not valid.', '400');
    const offsetAt = readZone(String(world.documents.find(environment, 'Event', id)?.zoneId ?? 'UTC'));
    const guess = wallClock - offsetAt(new Date(wallClock));
    return new Date(wallClock - offsetAt(new Date(guess))).toISOString();
  }

  function save(hall: Hall, change: Partial<Hall>) {
    const settings = describeSettings(Object.assign(hall, change));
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

      /** Visitors may ask too: the guide offers them the way in. */
      getSessionSettingsForAttendee({ sessionId }: SessionIds, { login }) {
        const events = login ? [login.event] : world.events;
        const hall = events.map((event) => findHall(world, event, sessionId)).find(Boolean);
        return hall && describeSettings(hall);
      },

      getSessionCodes(ids: SessionIds, caller) {
        enterAsModerator(world, ids, caller);
        const code = (kind: string) => guidOf(kind, ids.sessionId).slice(0, 6).toUpperCase();
        return { ...ids, accessCode: code('access'), locationCode: code('location') };
      },

      updateSessionSettings({ input, ...ids }: SessionIds & { input: WindowInput }, caller) {
        const { hall } = enterAsModerator(world, ids, caller);
        if (!input.qaCustomTimeFrameEnabled) return save(hall, { window: undefined });
        const start = toInstant(hall.event, input.qaStartDateTime);
        const end = toInstant(hall.event, input.qaEndDateTime);
        if (end < start) throw refuse('The end is before the start.', '400');
        return save(hall, { window: { start, end } });
      },

      onUpdateSessionSettings(ids: SessionIds, caller) {
        enterHall(world, ids, caller);
        return topics.subscribe('onUpdateSessionSettings', ids);
      },
    },
    actions: {
      switchQA: {
        label: 'Open, close or switch off the Q&A of a session',
        fields: { session: SESSION_HINT, state: 'open (for an hour), closed or off' },
        run({ session, state }) {
          const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
          const window = { start: inMinutes(-60), end: inMinutes(state === 'closed' ? -1 : 60) };
          return save(getHallByName(world, session), { qaEnabled: state !== 'off', window });
        },
      },
      appointModerator: {
        label: 'Let somebody moderate a session, from their next login on',
        fields: { session: SESSION_HINT, email: 'maren@fernlight.example' },
        run({ session, email }) {
          const { event, sessionId } = getHallByName(world, session);
          const attendee = event.attendees.find((candidate) => candidate.email === email);
          if (!attendee) throw new Refusal(404, { message: 'There is no such attendee.' });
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
            const moderates = roles?.GLOBAL_MODERATOR
              ? 'every session'
              : roles?.SESSION_MODERATOR?.map(nameOf);
            return moderates ? [{ email, moderates }] : [];
          }),
        ),
    },
  };
};
