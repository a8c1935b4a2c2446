import { gql } from '@apollo/client';
import type { StoredDocument } from '@/platform/documents/types';
import { Logger } from '@/services/logging/logger';
import { getModel, type Model, syncGatewayFields } from '../../models';
import { USER_FRAGMENT } from '../../operations/users';
import { createResolverDefinition } from '../../resolverDefinition';

/** Whoever uses the event on this phone. Without a login there is no attendee. */
export type User = {
  id: string;
  attendeeId: string | null;
  roles: Record<string, unknown> | null;
  collapsedSections: string[];
  activeScheduleFilters: Record<string, unknown>;
  activeExhibitorFilters: Record<string, unknown>;
  activeAttendeeFilters: Record<string, unknown>;
  activeFloorPlanLocationFilters: Record<string, unknown>;
  timezoneDisplayPreference: 'event' | 'device' | 'UNSET';
  isDigitalBadgeToastShowedBefore: boolean;
};

const getDefaults = (): Omit<User, 'id'> => ({
  attendeeId: null,
  roles: null,
  collapsedSections: [],
  activeScheduleFilters: {},
  activeExhibitorFilters: {},
  activeAttendeeFilters: {},
  activeFloorPlanLocationFilters: {},
  timezoneDisplayPreference: 'UNSET',
  isDigitalBadgeToastShowedBefore: false,
});

export const toUser = (document: object): Model<User> =>
  getModel(document, getDefaults(), 'User', syncGatewayFields);

const USER_QUERY = gql`
  query getUserQuery($eventId: ID!) {
    event(eventId: $eventId) @client {
      user @client {
        ...UserFields
      }
    }
  }
  ${USER_FRAGMENT}
`;

export const userResolverDefinition = createResolverDefinition<StoredDocument, Model<User>>({
  gqlType: 'User',
  cbType: 'UserData',
  fragment: USER_FRAGMENT,
  query: USER_QUERY,
  queryDataLocators: ['event', 'user'],
  subscriptionType: 'documentChanges',
  getEventIdAndIdFromResolverArgs: ({ id }) => ({ eventId: id, id }),
  loadFromRemote: async (eventId, _id, { eventDatabase }) =>
    (await eventDatabase.getDocument('UserData', eventId)) ?? { eventId, id: eventId },
  getDataFromRemoteResponse: toUser,
  logger: new Logger('gqlUserResolver'),
});

export const userResolver = userResolverDefinition.resolver;
