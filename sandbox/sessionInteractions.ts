import { publicChannel } from './documents';
import type { AskedQuestion, DemoAttendee, DemoEvent, DemoPoll, SessionQA } from './events/types';
import { HttpError } from './service';
import type { World } from './world';

export interface LiveDisplay {
  currentQuestionType: 'sessionQA' | 'livePolling' | 'unset';
  questionId?: string;
  pollId?: string;
}

/** The state of a session's live Q&A, polls and live display. */
export interface SessionInteractions extends Pick<SessionQA, 'window'> {
  event: DemoEvent;
  sessionId: string;
  /** When the session itself takes place. */
  hours: { start?: string; end?: string };
  qaEnabled: boolean;
  autoModerationEnabled: boolean;
  questions: AskedQuestion[];
  /** As "<attendee id>/<question id>". */
  votes: Set<string>;
  polls: DemoPoll[];
  /** As "<attendee id>/<choice id>". */
  pollAnswers: Set<string>;
  display: LiveDisplay;
}

/** Returns undefined if the event has no such session. */
export function findInteractions(
  { interactions, documents }: World,
  event: DemoEvent,
  sessionId: string,
): SessionInteractions | undefined {
  const key = `${event.id}/${sessionId}`;
  if (interactions.has(key)) return interactions.get(key);
  const session = documents.list('Session', [publicChannel(event)]).find(({ id }) => id === sessionId);
  if (!session) return undefined;

  const seed = event.sessionQA?.find((entry) => entry.sessionId === sessionId);
  const questionId = seed?.displayedQuestionId;
  const found: SessionInteractions = {
    event,
    sessionId,
    hours: { start: session.startTime as string | undefined, end: session.endTime as string | undefined },
    qaEnabled: Boolean(seed),
    autoModerationEnabled: Boolean(seed?.autoModerationEnabled),
    window: seed?.window,
    questions: structuredClone(seed?.questions ?? []),
    votes: new Set(),
    polls: structuredClone(event.polls?.filter((poll) => poll.sessionId === sessionId) ?? []),
    pollAnswers: new Set(),
    display: { currentQuestionType: questionId ? 'sessionQA' : 'unset', questionId },
  };
  interactions.set(key, found);
  return found;
}

/** Finds a session for the control page, where it is entered as an id or as words of its name. */
export function getInteractionsByName(world: World, idOrName: unknown): SessionInteractions {
  const words = String(idOrName).toLowerCase();
  for (const event of world.events) {
    const session = world.documents
      .list('Session', [publicChannel(event)])
      .find(({ id, name }) => id === idOrName || String(name).toLowerCase().includes(words));
    const found = session && findInteractions(world, event, String(session.id));
    if (found) return found;
  }
  throw new HttpError(404, { message: 'There is no such session.' });
}

export const moderates = ({ roles }: DemoAttendee, sessionId: string): boolean =>
  Boolean(roles?.GLOBAL_MODERATOR || roles?.SESSION_MODERATOR?.includes(sessionId));
