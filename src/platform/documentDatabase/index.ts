import { driver } from './driver';
import { createEngine } from './engine';
import * as replication from './replication';
import type { ReplicationOptions, ReplicationResult } from './types';

export {
  DatabasesInUseError,
  UnreadableDatabaseError,
} from './errors';
export { onHandledError } from './handledErrors';
export {
  buildQuery,
  comesAfter,
  type Expression,
  expression,
  fullTextSearch,
  JOIN_TYPE,
  type Query,
  type QueryBuilder,
} from './query';
export { isReplicating, onReplicationStop, stopReplication } from './replication';
export { MAX_UNREADABLE_DOCUMENTS } from './replication/pull';
export type * from './types';

const engine = createEngine(driver);

export const {
  openDatabase,
  checkDatabase,
  getDatabases,
  getDatabaseInformation,
  getDocument,
  saveDocument,
  updateDocument,
  queryDatabase,
  unsubscribeQuery,
  subscribeToDocumentChanges,
  createIndex,
  createFullTextIndex,
} = engine;

const withFullPull =
  <What>(remove: (name: string, what: What) => Promise<void>): typeof remove =>
  (name, what) => {
    replication.requireFullPull(name);
    return remove(name, what);
  };

export const deleteDocument = withFullPull(engine.deleteDocument);
export const purgeDocumentsByChannel = withFullPull(engine.purgeDocumentsByChannel);
export const purgeDocumentsByType = withFullPull(engine.purgeDocumentsByType);

export async function closeDatabase(name: string): Promise<void> {
  await replication.stopReplication(name);
  await engine.closeDatabase(name);
}

export async function deleteDatabase(name: string): Promise<void> {
  await replication.stopReplication(name);
  await engine.deleteDatabase(name);
}

export async function deleteAllDatabases(): Promise<void> {
  await replication.stopAllReplications();
  await engine.deleteAllDatabases();
}

export const replicate = (
  name: string,
  url: string,
  replicatorId: string,
  options: ReplicationOptions,
  resetCheckpoint: boolean,
): Promise<ReplicationResult> =>
  replication.replicate(name, engine.replicationStore(name), url, replicatorId, options, resetCheckpoint);

/** Returns the feed position of each replicator that has ever written to the database. */
export async function getReplicationInformation(name: string) {
  const positions = await engine.listPositions(name);
  return positions.map((position) => ({ ...position, isReplicating: replication.isReplicating(name) }));
}
