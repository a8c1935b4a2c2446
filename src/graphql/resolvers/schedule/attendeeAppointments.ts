import type { ApolloClient } from '@apollo/client';
import type { EventContextValue } from '@/database/eventDatabase';
import { logAndRethrow } from '@/database/logAndRethrow';
import { getAttendeeChannels, getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import {
  type AppointmentFilters,
  getFilteredAttendeeAppointments,
} from '@/database/sessions/appointmentQueries';
import { localGql, type ResultOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { evictFields, getCacheId } from '../../cache/cacheEntries';
import { getCacheMonitor, onAnyChange } from '../../cache/cacheMonitors';
import { ATTENDEE_APPOINTMENT_FRAGMENT } from '../../operations/appointments';
import { getModel } from '../../resolverFramework/models';
import type { ResolverContext, ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';
import { appConfigResolverDefinition } from '../event/appConfig';
import { refreshCachedDates } from '../sessions/sessionAggregates';

type Appointment = ResultOf<typeof ATTENDEE_APPOINTMENT_FRAGMENT>;

const TYPE = 'AttendeeAppointment';

const logger = new Logger('appointmentMutation');

const ATTENDEE_APPOINTMENT_QUERY = localGql(
  `
  query getAttendeeAppointment($eventId: ID!, $id: ID!) {
    event(eventId: $eventId) @client {
      user @client {
        attendeeAppointment(id: $id) @client {
          ...AttendeeAppointmentFields
        }
      }
    }
  }
`,
  [ATTENDEE_APPOINTMENT_FRAGMENT],
);

const DEFAULTS = {
  id: '',
  appointmentCode: null,
  name: null,
  startTime: null,
  endTime: null,
  attendeeAppointmentStatus: null,
  locationName: null,
  isRequester: null,
  isDeleted: null,
  appointmentType: null,
};

const toAppointment = (document: object): Appointment & { __typename: string } =>
  getModel(document, DEFAULTS, TYPE);

/** An appointment of the user, or a block of personal time. */
const attendeeAppointmentResolverDefinition = createResolverDefinition({
  gqlType: TYPE,
  cbType: TYPE,
  fragment: ATTENDEE_APPOINTMENT_FRAGMENT,
  query: ATTENDEE_APPOINTMENT_QUERY,
  queryDataLocators: ['event', 'user', 'attendeeAppointment'],
  subscriptionType: 'documentChanges',
  getEventIdAndIdFromResolverArgs: (user: { id: string }, { id }: { id: string }) => ({
    eventId: user.id,
    id,
  }),
  loadFromRemote: (_eventId, id, { eventDatabase }) => eventDatabase.getDocument(TYPE, id),
  getDataFromRemoteResponse: toAppointment,
});

async function hasAppointments(context: ResolverContext): Promise<boolean> {
  const { loadFromRemote, getDataFromRemoteResponse } = appConfigResolverDefinition;
  const stored = await loadFromRemote(context.eventId, context.eventId, context);
  return Boolean(stored && getDataFromRemoteResponse(stored, context)?.features?.APPOINTMENTS?.isEnabled);
}

async function attendeeAppointmentsResolver(
  _user: object,
  { filters }: { filters?: (AppointmentFilters & { limit?: number | null }) | null },
  context: ResolverContext,
): Promise<Appointment[]> {
  const { eventDatabase: database } = context;
  const attendeeId = await getSignedInAttendeeId(database);
  if (!attendeeId || !(await hasAppointments(context))) return [];
  const limit = filters?.limit ?? 100;
  return (await getFilteredAttendeeAppointments({ ...filters, database, attendeeId, limit })).map(
    toAppointment,
  );
}

function evictCachedAppointments({ cache }: ApolloClient, { eventId }: EventContextValue): void {
  evictFields(cache, [getCacheId('User', eventId)], ['attendeeAppointments']);
}

function refreshCachedAppointments(client: ApolloClient, context: EventContextValue): void {
  refreshCachedDates(client, context);
  evictCachedAppointments(client, context);
}

async function upsertAttendeeAppointmentMutation(
  _parent: object,
  { id, attendeeAppointment, attendeeId }: { id?: string; attendeeAppointment?: object; attendeeId?: string },
  context: ResolverContext,
): Promise<Appointment | null> {
  if (!id || !attendeeAppointment || !attendeeId) {
    const message = 'Missing id, attendeeAppointment or attendeeId fields in update appointment mutation';
    logger.error(message, { id, attendeeId });
    return null;
  }
  const { client, environment, eventDatabase } = context;
  // The id may come from a web page's message.
  const signedIn = await getSignedInAttendeeId(eventDatabase);
  if (signedIn && signedIn !== attendeeId) throw new Error(`Appointment ${id} belongs to another attendee`);

  const stored = await eventDatabase.updateDocument(TYPE, id, {
    id,
    ...attendeeAppointment,
    channels: getAttendeeChannels(environment, attendeeId),
    inviteeStub: attendeeId,
  });
  const appointment = toAppointment(stored);
  attendeeAppointmentResolverDefinition.writeToCache(client, id, appointment);
  refreshCachedAppointments(client, context);
  return appointment;
}

async function deleteAppointment(id: string, context: ResolverContext): Promise<string | null> {
  const { client, cache, eventDatabase } = context;
  if (!(await eventDatabase.getDocument(TYPE, id))) return null;
  await eventDatabase.deleteDocument(TYPE, id);
  attendeeAppointmentResolverDefinition.removeItemFromCache(cache, id);
  refreshCachedAppointments(client, context);
  return id;
}

function deleteAttendeeAppointmentMutation(
  _parent: object,
  { id }: { id?: string },
  context: ResolverContext,
) {
  if (id)
    return logAndRethrow(deleteAppointment(id, context), logger, 'error while deleting AttendeeAppointment');
  logger.error('Missing id in deleteAttendeeAppointment mutation');
  return null;
}

export const attendeeAppointmentResolvers: ResolverModule = {
  User: {
    attendeeAppointment: attendeeAppointmentResolverDefinition.resolver,
    attendeeAppointments: attendeeAppointmentsResolver,
  },
  Mutation: {
    upsertAttendeeAppointment: upsertAttendeeAppointmentMutation,
    deleteAttendeeAppointment: deleteAttendeeAppointmentMutation,
  },
  monitors: [
    getCacheMonitor(attendeeAppointmentResolverDefinition),
    onAnyChange([TYPE], refreshCachedAppointments),
    onAnyChange(['EventAppConfig'], evictCachedAppointments),
  ],
};
