import { driver } from './driver';
import { createEngine } from './engine';
import * as replication from './replication';
import type { ReplicationOptions, ReplicationResult } from './types';

export {
  DatabasesInUseError,
  UnreadableDatabaseError,
} from './errors';
export {
  buildQuery,
  type Expression,
  expression,
  fullTextSearch,
  isBehind,
  JOIN_TYPE,
  type Query,
  type QueryBuilder,
} from './query';
export { isReplicating, onReplicationStop, stopReplication } from './replication';
export { MOST_SPOILT } from './replication/pull';
export { onSetback } from './setbacks';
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

const notingLoss =
  <What>(remove: (name: string, what: What) => Promise<void>): typeof remove =>
  (name, what) => {
    replication.noteLoss(name);
    return remove(name, what);
  };

export const deleteDocument = notingLoss(engine.deleteDocument);
export const purgeDocumentsByChannel = notingLoss(engine.purgeDocumentsByChannel);
export const purgeDocumentsByType = notingLoss(engine.purgeDocumentsByType);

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

/** One record for each replicator that has ever written to the database. */
export async function getReplicationInformation(name: string) {
  const positions = await engine.listPositions(name);
  return positions.map((position) => ({ ...position, isReplicating: replication.isReplicating(name) }));
}
