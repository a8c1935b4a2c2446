import { fetchWithTimeout, RequestBuilder } from '../http';
import { DebugLevels, type LogClient, type LogEntry } from './logger';
import { toSafeJson } from './safeJson';

export interface RemoteLogOptions {
  url: string;
  /** Called for each entry, so that the entry describes the app and its user at the time of logging. */
  getContext: () => object;
  /** Further entries in an interval are dropped, and only their number is sent. */
  maxMessagesPerInterval: number;
  /** Longest time in milliseconds for which an entry waits to be sent in a batch with later ones. */
  maxWaitMs: number;
}

const LEVEL_NAMES = Object.keys(DebugLevels);

/** Creates a client that posts log entries in batches to the log service. Each batch is a JSON array. */
export function createRemoteLogClient(options: RemoteLogOptions): LogClient {
  const { url, getContext, maxMessagesPerInterval, maxWaitMs } = options;
  let queue: string[] = [];
  let dropped = 0;
  let isScheduled = false;

  const write = ({ level, tag, message, details, time }: LogEntry) =>
    toSafeJson({ ...getContext(), level: LEVEL_NAMES[level], tag, message, details, time });

  const send = async () => {
    const batch = dropped > 0 ? [...queue, toSafeJson({ ...getContext(), dropped })] : queue;
    queue = [];
    dropped = 0;
    isScheduled = false;
    const request = new RequestBuilder({ url }).post().header('Content-Type', 'application/json');
    try {
      await fetchWithTimeout(request.body(`[${batch.join(',')}]`).build());
    } catch {
      // When offline, the batch is sent with the next entries. Logging the failure would only add another entry.
      queue = [...batch, ...queue].slice(0, maxMessagesPerInterval);
    }
  };

  return {
    log(entry) {
      if (queue.length < maxMessagesPerInterval) queue.push(write(entry));
      else dropped += 1;
      if (isScheduled) return;
      isScheduled = true;
      setTimeout(send, maxWaitMs);
    },
  };
}
