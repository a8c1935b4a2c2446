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
const LONGEST_SILENCE = 20_000;
export const LONGEST_POLL = 45_000;
const PAGE_SIZE = 500;

export interface FeedOptions {
  since?: FeedPosition;
  withDocuments: boolean;
}

/** What every form of the feed is told. */
export const feedParameters = (gateway: Gateway, { since, withDocuments }: FeedOptions) => ({
  include_docs: withDocuments,
  filter: 'sync_gateway/bychannel',
  channels: gateway.channels.join(','),
  ...(since !== undefined && { since }),
});

/** One page. A short one is no sign of the end: the gateway closes a feed that fails like any other. */
export function readChanges(gateway: Gateway, options: FeedOptions, signal: AbortSignal): Promise<FeedPage> {
  return readFeed(gateway, { ...feedParameters(gateway, options), feed: 'normal' }, signal);
}

/** Answers once there is a change, without any after a while, and at once when its feed has failed. */
export function waitForChanges(
  gateway: Gateway,
  options: FeedOptions,
  signal: AbortSignal,
): Promise<FeedPage> {
  return readFeed(
    gateway,
    { ...feedParameters(gateway, options), feed: 'longpoll', timeout: LONGEST_POLL },
    signal,
    LONGEST_POLL + LONGEST_SILENCE,
  );
}

/** The given revisions, by document id. One that is no longer there, or no longer for us, is left out. */
export async function readDocuments(
  gateway: Gateway,
  revisions: { id: string; rev: string }[],
  signal: AbortSignal,
): Promise<Map<string, GatewayDocument>> {
  const { contentType, text } = await ask(gateway, '_bulk_get', signal, LONGEST_SILENCE, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ docs: revisions }),
  });
  const parts = parseMultipart(contentType, text);
  // There is one for each, also for what is missing.
  if (parts.length < revisions.length) throw new GatewayError('The answer of the sync gateway breaks off');
  const documents = new Map<string, GatewayDocument>();
  for (const part of parts) {
    const answer = parseJson<GatewayDocument>(part);
    // A document may have fields called `status` and `error`; only the report of an error has no `_id`.
    if (typeof answer._id === 'string') documents.set(answer._id, answer);
    else if (Number(answer.status) >= 500) {
      throw new GatewayError('The sync gateway could not read a document', Number(answer.status));
    }
  }
  return documents;
}

async function readFeed(
  gateway: Gateway,
  parameters: Record<string, string | number | boolean>,
  signal: AbortSignal,
  longestSilence = LONGEST_SILENCE,
): Promise<FeedPage> {
  const query = Object.entries({ ...parameters, limit: PAGE_SIZE }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  const { text } = await ask(gateway, `_changes?${query.join('&')}`, signal, longestSilence);
  const page = parseJson<Partial<FeedPage> | null>(text);
  if (page?.results && page.last_seq !== undefined) return page as FeedPage;
  throw new GatewayError('The answer of the sync gateway is no feed');
}

function ask(
  gateway: Gateway,
  path: string,
  signal: AbortSignal,
  longestSilence: number,
  init: RequestInit = {},
) {
  const url = `${gateway.url.replace(/^ws/, 'http').replace(/\/$/, '')}/${path}`;
  return request(gateway.session, url, { ...init, signal }, longestSilence);
}

export function parseJson<Value>(text: string): Value {
  try {
    return JSON.parse(text);
  } catch {
    throw new GatewayError('The answer of the sync gateway breaks off');
  }
}
