import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { logAndRethrow } from '@/database/logAndRethrow';
import {
  GET_EVENT_RECORD,
  GET_EVENT_REPLICATION_CONFIG,
  GET_EVENT_REPLICATION_SUMMARY,
  GET_LAST_OPENED_EVENT,
  SET_EVENT_RECORD,
  UPDATE_LAST_OPENED_EVENT,
  UPDATE_REPLICATION_CONFIG,
} from '@/graphql/operations/eventRecords';
import type { EventRecordFields } from '@/graphql/resolvers/directory/eventRecord';
import type { EventReplicationConfig } from '@/graphql/resolvers/sync/eventReplicationConfig';
import { Logger } from '@/services/logging/logger';

const recordLogger = new Logger('replicationEventRecord');
const configLogger = new Logger('replicationEventReplicationConfig');

/** Reads the event's record from the database, not from Apollo Client's cache. */
async function queryRecord<Fields>(
  client: ApolloClient,
  query: TypedDocumentNode<{ eventRecords: Fields[] }, { environment: string; eventId: string }>,
  variables: { environment: string; eventId: string },
): Promise<Fields | null> {
  const { data } = await client.query({ query, variables, fetchPolicy: 'no-cache' });
  return data?.eventRecords[0] ?? null;
}

export async function getEventRecord(client: ApolloClient, environment: string, eventId: string) {
  const record = queryRecord(client, GET_EVENT_RECORD, { environment, eventId });
  return logAndRethrow(record, recordLogger, 'getEventRecord error:');
}

/** Changes the given fields of the event's record and keeps the others. */
export async function setEventRecord(
  client: ApolloClient,
  environment: string,
  eventId: string,
  eventRecord: Partial<EventRecordFields>,
) {
  const mutation = client.mutate({
    mutation: SET_EVENT_RECORD,
    variables: { environment, eventId, eventRecord },
  });
  const { data } = await logAndRethrow(mutation, recordLogger, 'setEventRecord error:');
  return data?.setEventRecord;
}

export async function getEventReplicationConfig(client: ApolloClient, environment: string, eventId: string) {
  const record = queryRecord(client, GET_EVENT_REPLICATION_CONFIG, { environment, eventId });
  return (
    (await logAndRethrow(record, configLogger, 'getEventReplicationConfig error:'))?.replicationConfig ?? null
  );
}

export async function setEventReplicationConfig(
  client: ApolloClient,
  environment: string,
  eventId: string,
  replicationConfig: EventReplicationConfig,
): Promise<void> {
  const variables = { environment, eventId, replicationConfig };
  const mutation = client.mutate({ mutation: UPDATE_REPLICATION_CONFIG, variables });
  await logAndRethrow(mutation, configLogger, 'setEventReplicationConfig error:');
}

export async function getEventReplicationSummary(client: ApolloClient, environment: string, eventId: string) {
  const record = await queryRecord(client, GET_EVENT_REPLICATION_SUMMARY, { environment, eventId });
  return record?.replicationSummary ?? null;
}

export async function getLastOpenedEvent(client: ApolloClient) {
  const { data } = await client.query({
    query: GET_LAST_OPENED_EVENT,
    fetchPolicy: 'no-cache',
  });
  return data?.lastOpenedEvent ?? null;
}

/** Stores the event to open at the next start, or null for none. */
export async function updateLastOpenedEvent(
  client: ApolloClient,
  environment: string | null,
  eventId: string | null,
): Promise<void> {
  await client.mutate({ mutation: UPDATE_LAST_OPENED_EVENT, variables: { environment, eventId } });
}
