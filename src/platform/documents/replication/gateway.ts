import type { FeedPosition, StoredDocument } from '../types';
import { parseMultipart } from './multipart';
import { fetchWithSession } from './session';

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

/** The gateway can't be reached, answers with a status of failure, or breaks off in the middle. */
export class GatewayError extends Error {
  constructor(
    message: string,
    readonly status?: number,
    /** It took the request and never answered. */
    readonly isSilence = false,
  ) {
    super(message);
  }

  get isSessionOver(): boolean {
    return this.status === 401 || this.status === 403;
  }
}

/** In milliseconds, as the others: until an answer begins. */
const LONGEST_SILENCE = 20_000;
const LONGEST_ANSWER = 60_000;
const LONGEST_POLL = 45_000;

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

export function readChanges(
  gateway: Gateway,
  options: FeedOptions & { limit: number },
  signal: AbortSignal,
): Promise<FeedPage> {
  return readFeed(
    gateway,
    { ...feedParameters(gateway, options), feed: 'normal', limit: options.limit },
    signal,
  );
}

/** Answers once there is a change, or without any after a while. */
export function waitForChanges(
  gateway: Gateway,
  options: FeedOptions,
  signal: AbortSignal,
): Promise<FeedPage> {
  return readFeed(
    gateway,
    { ...feedParameters(gateway, options), feed: 'longpoll', timeout: LONGEST_POLL },
    signal,
    LONGEST_ANSWER,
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
    if (typeof answer.status === 'number' && answer.status >= 500) {
      throw new GatewayError('The sync gateway could not read a document', answer.status);
    }
    if (typeof answer._id === 'string') documents.set(answer._id, answer);
  }
  return documents;
}

async function readFeed(
  gateway: Gateway,
  parameters: Record<string, string | number | boolean>,
  signal: AbortSignal,
  longestSilence = LONGEST_SILENCE,
): Promise<FeedPage> {
  const query = Object.entries(parameters).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  const { text } = await ask(gateway, `_changes?${query.join('&')}`, signal, longestSilence);
  const page = parseJson<Partial<FeedPage> | null>(text);
  if (page?.results && page.last_seq !== undefined) return page as FeedPage;
  throw new GatewayError('The answer of the sync gateway is no feed');
}

async function ask(
  gateway: Gateway,
  path: string,
  signal: AbortSignal,
  longestSilence: number,
  init: RequestInit = {},
) {
  const url = `${gateway.url.replace(/^ws/, 'http').replace(/\/$/, '')}/${path}`;
  const silence = new AbortController();
  const timer = setTimeout(() => silence.abort(), longestSilence);
  const limited = AbortSignal.any([signal, silence.signal, AbortSignal.timeout(LONGEST_ANSWER)]);
  let response: Response;
  let text: string;
  try {
    response = await fetchWithSession(gateway.session, url, { ...init, signal: limited }).finally(() =>
      clearTimeout(timer),
    );
    text = await response.text();
  } catch (failure) {
    const { message } = failure as Error;
    throw new GatewayError(
      `The sync gateway can't be reached: ${message}`,
      undefined,
      silence.signal.aborted,
    );
  }
  if (!response.ok) throw new GatewayError(`The sync gateway answered ${response.status}`, response.status);
  return { contentType: response.headers.get('Content-Type') ?? '', text };
}

export function parseJson<Value>(text: string): Value {
  try {
    return JSON.parse(text);
  } catch {
    throw new GatewayError('The answer of the sync gateway breaks off');
  }
}
