import { localGql } from '@/services/gql';
import { getCacheMonitor, getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { APPOINTMENT_EVENT_FRAGMENT } from '../../operations/appointments';
import { getModel, syncGatewayFields } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';

const APPOINTMENT_EVENT_QUERY = localGql(
  `
  query getAppointmentEvent($eventId: ID!) {
    event(eventId: $eventId) @client {
      appointmentEvent @client {
        ...AppointmentEventFields
      }
    }
  }
`,
  [APPOINTMENT_EVENT_FRAGMENT],
);

const getDefaults = () => ({
  id: null,
  eventId: null,
  apptEventId: null,
  apptEventCode: null,
  apptEventType: null,
  archived: null,
  readOnly: null,
  isDeleted: null,
  status: 'PENDING' as const,
});

/** The event's settings for appointments. */
const appointmentEventResolverDefinition = createResolverDefinition({
  gqlType: 'AppointmentEvent',
  cbType: 'AppointmentEvent',
  fragment: APPOINTMENT_EVENT_FRAGMENT,
  query: APPOINTMENT_EVENT_QUERY,
  queryDataLocators: ['event', 'appointmentEvent'],
  subscriptionType: 'query',
  getEventIdAndIdFromResolverArgs: ({ id }) => ({ eventId: id, id }),
  loadFromRemote: (_eventId, id, { eventDatabase }) => eventDatabase.getDocument('AppointmentEvent', id),
  getDataFromRemoteResponse: (setup) => getModel(setup, getDefaults(), 'AppointmentEvent', syncGatewayFields),
});

const appointmentEventCacheMonitor = getCacheMonitor(appointmentEventResolverDefinition);

export const appointmentEventResolvers: ResolverModule = {
  Event: { appointmentEvent: appointmentEventResolverDefinition.resolver },
  settingsMonitors: [appointmentEventCacheMonitor],
  monitors: [getFieldEvictionMonitor({ Event: ['appointmentEvent'] }, 'AppointmentEvent')],
};
