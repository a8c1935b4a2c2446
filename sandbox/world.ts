import { Chat } from './chat/chat';
import { attendeeChannel, DocumentFeed, previewChannel, publicChannel } from './documents';
import type { DemoAttendee, DemoEvent } from './events/types';
import { Logins } from './logins';
import { HttpError } from './service';
import type { SessionInteractions } from './sessionInteractions';
import { SyncSessions } from './syncSessions';

const DEFAULT_PREVIEW = ['Event', 'EventMobileSettings', 'EventAppConfig', 'EventLocale'];

/** The data that several services share. Data that only one service needs stays inside that service. */
export interface World {
  /** The sandbox's URL, without a trailing slash. */
  origin: string;
  events: DemoEvent[];
  documents: DocumentFeed;
  logins: Logins;
  chat: Chat;
  syncSessions: SyncSessions;
  /** Terms that attendees have accepted, as "<attendee id>/<terms id>". */
  acceptedTerms: Set<string>;
  /** Session ids by playback token. Each token opens the stream of one session. */
  playbackTokens: Map<string, string>;
  /** By "<event id>/<session id>". */
  interactions: Map<string, SessionInteractions>;
}

export function createWorld(origin: string, events: DemoEvent[]): World {
  const documents = new DocumentFeed();
  for (const event of events) {
    const previewTypes = event.previewTypes ?? DEFAULT_PREVIEW;
    for (const document of event.documents) {
      const own = document.channels ?? [publicChannel(event)];
      const preview = previewTypes.includes(document.type) ? [previewChannel(event)] : [];
      const present = documents.find(event.environment, document.type, document.storedAs ?? document.id);
      const shared = present?.channels ?? [];
      documents.save(event, { ...document, channels: [...new Set([...shared, ...own, ...preview])] });
    }
    for (const attendee of event.attendees) {
      const own = [attendeeChannel(event, attendee.id)];
      for (const document of attendee.documents ?? []) documents.save(event, { channels: own, ...document });
    }
  }

  return {
    origin,
    events,
    documents,
    logins: new Logins(),
    chat: new Chat(events),
    syncSessions: new SyncSessions(),
    acceptedTerms: new Set(),
    playbackTokens: new Map(),
    interactions: new Map(),
  };
}

/** Returns an event, which exists in only one environment. Throws a 404 if it isn't found there. */
export function getEvent(world: World, id: unknown, environment?: string | null): DemoEvent {
  const event = world.events.find((candidate) => candidate.id === id);
  if (!event || (environment && environment !== event.environment)) {
    throw new HttpError(404, { message: 'There is no such event.' });
  }
  return event;
}

export function getAttendee(event: DemoEvent, id: unknown): DemoAttendee {
  const attendee = event.attendees.find((candidate) => candidate.id === id);
  if (!attendee) throw new HttpError(404, { message: 'There is no such attendee.' });
  return attendee;
}
