/*
 * Each route first checks who is calling, by login, access code or planner's rights, and then
 * passes the channels for that caller to `open`. This registers the session in
 * `world.syncSessions` and returns what a client needs to present it at the gateway.
 */
import { attendeeChannel, previewChannel, publicChannel } from '../documents';
import type { DemoEvent } from '../events/types';
import { HttpError, json, readJson, type Service, type ServiceRequest } from '../service';
import { SyncSessions } from '../syncSessions';
import { getEvent, type World } from '../world';

/** Opens sessions at the sync gateway, and decides which channels of an event the caller may replicate. */
export function createSyncSessionService(world: World): Service {
  /** Returns the event. Throws a 404 if it is over, since it can no longer be downloaded. */
  function getOpenEvent({ params, query }: ServiceRequest): DemoEvent {
    const event = getEvent(world, params.eventId, query.get('environment'));
    if (event.access.isOver) throw new HttpError(404, { message: 'The event is over.' });
    return event;
  }

  // The session covers both lists together, while the answer keeps them apart. Without an
  // `attendeeId`, the session belongs to nobody in particular.
  function open(
    event: DemoEvent,
    publicChannels: string[],
    authenticatedChannels: string[] = [],
    attendeeId = '',
  ) {
    const channels = [...publicChannels, ...authenticatedChannels];
    const { id, expires } = world.syncSessions.open(event, channels, attendeeId);
    return json({
      cookie_name: SyncSessions.cookieName,
      session_id: id,
      expires,
      publicChannels,
      authenticatedChannels,
    });
  }

  // A session gets either the preview channel or the public one, never both.
  const publicChannelsFor = (event: DemoEvent, { query }: ServiceRequest) => [
    query.get('preview') === 'true' ? previewChannel(event) : publicChannel(event),
  ];

  return {
    name: 'sync-sessions',
    routes: {
      'POST /tarnel/v1/events/:eventId/sync/user': (request) => {
        const { attendee } = world.logins.require(request);
        const event = getOpenEvent(request);
        // For example `production::attendee-profile::ada`.
        const profile = `${event.environment}::attendee-profile::${attendee.id}`;
        return open(
          event,
          [publicChannel(event)],
          [attendeeChannel(event, attendee.id), profile],
          attendee.id,
        );
      },

      'POST /tarnel/v1/events/:eventId/sync/anonymous': (request) => {
        const event = getOpenEvent(request);
        const { accessCode } = readJson<{ accessCode: string }>(request);
        const { access } = event;
        // A preview needs neither a login nor an access code, and gets the preview channel.
        if (request.query.get('preview') !== 'true') {
          if (access.isLoginRequired) throw new HttpError(403, { message: 'Login required' });
          // Case doesn't matter. An event without an access code accepts any, and a missing one is
          // refused only if the event has one.
          if (access.accessCode && accessCode?.toLowerCase() !== access.accessCode.toLowerCase()) {
            throw new HttpError(400, { message: 'Access code required' });
          }
        }
        return open(event, publicChannelsFor(event, request));
      },

      'POST /tarnel/v1/events/:eventId/sync/planner': (request) => {
        // Throws unless a planner is calling, so the event is looked up only afterwards.
        world.logins.requirePlanner(request);
        const event = getOpenEvent(request);
        return open(event, publicChannelsFor(event, request));
      },
    },

    actions: {
      end: {
        label: 'End sync sessions',
        fields: { eventId: 'the event', attendeeId: 'only of this attendee' },
        // Passes on the result of `end`, so whoever runs the action sees what it ended.
        run: ({ eventId, attendeeId }) => ({ ended: world.syncSessions.end(eventId, attendeeId) }),
      },
    },
  };
}
