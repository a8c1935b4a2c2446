import type { FeedPosition, PulledChange, ReplicationStore } from '../types';
import { type FeedEntry, type Gateway, type GatewayDocument, readChanges, readDocuments } from './gateway';

/** What a replication fills, and from where. */
export interface Pull {
  gateway: Gateway;
  store: ReplicationStore;
  /** The store keeps the position in the feed under this name. */
  replicatorId: string;
}

/** No more than an event's preview brings. */
const FEW_DOCUMENTS = 50;

/**
 * Takes everything from the stored position to the end of the feed. Each page is stored with its position,
 * so a pass that breaks off goes on from there next time.
 */
export async function pullToEnd(pull: Pull, fromBeginning: boolean, signal: AbortSignal): Promise<void> {
  const { gateway, store, replicatorId } = pull;
  // The feed is compressed and fetched documents are not: fetching pays only where many are here already.
  const withDocuments = !(fromBeginning && (await store.hasPulledMoreThan(FEW_DOCUMENTS)));
  for (;;) {
    const since = await store.readPosition(replicatorId);
    const page = await readChanges(gateway, { since, withDocuments }, signal);
    if (!page.results.length) return;
    await storeEntries(pull, page.results, page.last_seq, signal);
  }
}

/** Stores a part of the feed, and moves the position only together with every document that it names. */
export async function storeEntries(
  pull: Pull,
  entries: FeedEntry[],
  position: FeedPosition,
  signal: AbortSignal,
): Promise<void> {
  // A document that has left one channel and is in another comes twice, first as removed.
  const latest = [...new Map(entries.map((entry) => [entry.id, entry])).values()];
  const isWhole = ({ doc, deleted }: FeedEntry) => Boolean(doc || deleted);
  const fetched = await fetchUnknown(
    pull,
    latest.filter((entry) => !isWhole(entry)),
    signal,
  );
  await pull.store.storePulled(
    pull.replicatorId,
    toChanges([...latest.filter(isWhole), ...fetched]),
    position,
  );
}

/** Entries as the store takes them. One whose revision is gone says nothing: a later one will. */
export function toChanges(entries: FeedEntry[]): PulledChange[] {
  return entries.flatMap((entry): PulledChange[] => {
    const { id, doc } = entry;
    const revision = doc?._rev ?? entry.changes[0]?.rev ?? '';
    if (entry.deleted || doc?._deleted || hasLeft(entry)) return [{ id, revision, deleted: true }];
    return doc ? [{ id, revision, document: withoutGatewayFields(doc) }] : [];
  });
}

/** The entries whose revisions the phone lacks, with their documents. */
async function fetchUnknown(
  { gateway, store }: Pull,
  entries: FeedEntry[],
  signal: AbortSignal,
): Promise<FeedEntry[]> {
  if (!entries.length) return [];
  const known = await store.readRevisions(entries.map(({ id }) => id));
  const unknown = entries.filter(({ id, changes }) => known.get(id) !== changes[0]?.rev);
  const wanted = unknown.flatMap(({ id, changes: [change] }) => (change ? [{ id, rev: change.rev }] : []));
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
