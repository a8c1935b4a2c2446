import type { PulledChange, ReplicationStore } from '../types';
import { type FeedEntry, type Gateway, type GatewayDocument, readChanges, readDocuments } from './gateway';

/** What a replication fills, and from where. */
export interface Pull {
  gateway: Gateway;
  store: ReplicationStore;
  /** The store keeps the position in the feed under this name. */
  replicatorId: string;
}

const PAGE_SIZE = 500;

/**
 * Takes everything from the stored position to the end of the feed. Each page is stored with its position,
 * so a pass that breaks off goes on from there next time. `onlyUnknown` spares the documents that the phone
 * has already: it pays where many of them come by again.
 */
export async function pullToEnd(pull: Pull, onlyUnknown: boolean, signal: AbortSignal): Promise<void> {
  const { gateway, store, replicatorId } = pull;
  let isLast = false;
  while (!isLast) {
    const since = await store.readPosition(replicatorId);
    const page = await readChanges(gateway, { since, withDocuments: !onlyUnknown, limit: PAGE_SIZE }, signal);
    const entries = onlyUnknown ? await fetchUnknown(pull, page.results, signal) : page.results;
    await store.storePulled(replicatorId, toChanges(entries), page.last_seq);
    isLast = page.results.length < PAGE_SIZE;
  }
}

/** Entries as the store takes them: the last one of each document counts. */
export function toChanges(entries: FeedEntry[]): PulledChange[] {
  const changes = new Map<string, PulledChange>();
  for (const entry of entries) {
    const revision = entry.doc?._rev ?? entry.changes[0]?.rev ?? '';
    if (entry.deleted || entry.doc?._deleted || hasLeft(entry)) {
      changes.set(entry.id, { id: entry.id, revision, deleted: true });
    } else if (entry.doc) {
      changes.set(entry.id, { id: entry.id, revision, document: withoutGatewayFields(entry.doc) });
    }
  }
  return [...changes.values()];
}

async function fetchUnknown(
  { gateway, store }: Pull,
  entries: FeedEntry[],
  signal: AbortSignal,
): Promise<FeedEntry[]> {
  const known = await store.readRevisions(entries.map(({ id }) => id));
  const unknown = entries.filter(({ id, changes }) => known.get(id) !== changes[0]?.rev);
  const wanted = unknown.flatMap(({ id, deleted, changes: [change] }) =>
    deleted || !change ? [] : [{ id, rev: change.rev }],
  );
  if (!wanted.length) return unknown;
  const documents = await readDocuments(gateway, wanted, signal);
  return unknown.map((entry) => ({ ...entry, doc: documents.get(entry.id) }));
}

/** The gateway keeps the content back once none of our channels holds the document any more. */
const hasLeft = ({ removed, doc }: FeedEntry): boolean =>
  doc ? doc._removed === true : removed !== undefined;

function withoutGatewayFields(document: GatewayDocument) {
  return Object.fromEntries(Object.entries(document).filter(([field]) => !field.startsWith('_')));
}
