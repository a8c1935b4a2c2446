import type { FeedPosition, StoredDocument } from '../types';
import { GatewayError } from './gatewayError';
import { parseMultipart } from './multipart';
import { request } from './request';

/** Where a replication reads, and as whom. */
export interface Gateway {
  url: string;
  session: string;
  channels: string[];
}

/** A document with the gateway's own fields, which begin with "_". */
export type GatewayDocument = StoredDocument & { _rev?: string; _deleted?: boolean; _removed?: boolean };

export interface FeedEntry {
  seq: FeedPosition;
  id: string;
  changes: { rev: string }[];
  doc?: GatewayDocument;
  deleted?: boolean;
  /** The channels that the document has left. */
  removed?: string[];
}

interface FeedPage {
  results: FeedEntry[];
  last_seq: FeedPosition;
}

/** In milliseconds, as the next. */
const STALL_TIMEOUT_MS = 20_000;
export const LONG_POLL_TIMEOUT_MS = 45_000;
const PAGE_SIZE = 500;
const INVALID_RESPONSE = 'The answer of the sync gateway makes no sense';

export interface FeedOptions {
  since?: FeedPosition;
  withDocuments: boolean;
}

/** What every form of the feed is told. */
export const getFeedParameters = (gateway: Gateway, { since, withDocuments }: FeedOptions) => ({
  include_docs: withDocuments,
  filter: 'sync_gateway/bychannel',
  channels: gateway.channels.join(','),
  ...(since !== undefined && { since }),
});

/** One page. A short one is no sign of the end: the gateway closes a feed that fails like any other. */
export function readChanges(gateway: Gateway, options: FeedOptions, signal: AbortSignal): Promise<FeedPage> {
  return readFeed(gateway, { ...getFeedParameters(gateway, options), feed: 'normal' }, signal);
}

/** Answers once there is a change, without any after a while, and at once when its feed has failed. */
export function waitForChanges(
  gateway: Gateway,
  options: FeedOptions,
  signal: AbortSignal,
): Promise<FeedPage> {
  return readFeed(
    gateway,
    { ...getFeedParameters(gateway, options), feed: 'longpoll', timeout: LONG_POLL_TIMEOUT_MS },
    signal,
    LONG_POLL_TIMEOUT_MS + STALL_TIMEOUT_MS,
  );
}

export interface Revision {
  id: string;
  /** Without it, the latest is meant. */
  rev?: string;
}

export interface ReadDocuments {
  /** By document id. One that is no longer there, or no longer for us, is left out. */
  documents: Map<string, GatewayDocument>;
  /** Those that are there, but can't be read. */
  unreadable: Revision[];
}

export async function readDocuments(
  gateway: Gateway,
  revisions: Revision[],
  signal: AbortSignal,
): Promise<ReadDocuments> {
  const { contentType, text } = await sendRequest(gateway, '_bulk_get', signal, STALL_TIMEOUT_MS, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ docs: revisions }),
  });
  const parts = parseMultipart(contentType, text);
  // There is one for each, also for what is missing.
  if (parts.length < revisions.length) throw new GatewayError('The answer of the sync gateway breaks off');
  const documents = new Map<string, GatewayDocument>();
  const unreadable: Revision[] = [];
  for (const part of parts) {
    const content = parseJson<GatewayDocument | null>(part);
    // A document may have fields called `status` and `error`; only the report of an error has no `_id`.
    if (typeof content?._id === 'string') documents.set(content._id, content);
    else if (typeof content?.status !== 'number') throw new GatewayError(INVALID_RESPONSE);
    else if (content.status >= 500) {
      const revision = revisions.find(({ id }) => id === content.id);
      if (!revision) throw new GatewayError(INVALID_RESPONSE);
      unreadable.push(revision);
    }
  }
  return { documents, unreadable };
}

async function readFeed(
  gateway: Gateway,
  parameters: Record<string, string | number | boolean>,
  signal: AbortSignal,
  stallTimeout = STALL_TIMEOUT_MS,
): Promise<FeedPage> {
  const query = Object.entries({ ...parameters, limit: PAGE_SIZE }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  const { text } = await sendRequest(gateway, `_changes?${query.join('&')}`, signal, stallTimeout);
  const page = parseJson<Partial<FeedPage> | null>(text);
  if (!page || !isPosition(page.last_seq) || !areEntries(page.results))
    throw new GatewayError(INVALID_RESPONSE);
  // The same page would be asked for again at once, and without end.
  if (page.results.length && String(page.last_seq) === String(parameters.since)) {
    throw new GatewayError('The feed of the sync gateway does not move on');
  }
  return { results: page.results, last_seq: page.last_seq };
}

/** One message of the feed's socket. */
export function parseEntries(message: string): FeedEntry[] {
  const entries = parseJson<unknown>(message);
  if (!areEntries(entries)) throw new GatewayError(INVALID_RESPONSE);
  return entries;
}

const isPosition = (value: unknown): value is FeedPosition =>
  typeof value === 'number' || typeof value === 'string';

/** What is stored is not asked for again, so one row that makes no sense refuses all that came with it. */
const areEntries = (rows: unknown): rows is FeedEntry[] =>
  Array.isArray(rows) &&
  rows.every(
    (row: Partial<FeedEntry> | null) =>
      typeof row?.id === 'string' &&
      isPosition(row.seq) &&
      Array.isArray(row.changes) &&
      row.changes.every((change) => typeof change?.rev === 'string') &&
      (!row.doc || row.doc._id === row.id),
  );

function sendRequest(
  gateway: Gateway,
  path: string,
  signal: AbortSignal,
  stallTimeout: number,
  init: RequestInit = {},
) {
  const url = `${gateway.url.replace(/^ws/, 'http').replace(/\/$/, '')}/${path}`;
  return request(gateway.session, url, { ...init, signal }, stallTimeout);
}

function parseJson<Value>(text: string): Value {
  try {
    return JSON.parse(text);
  } catch {
    throw new GatewayError('The answer of the sync gateway breaks off');
  }
}
