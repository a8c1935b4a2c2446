import { fetchWithTimeout, RequestBuilder } from '../http';
import { DebugLevels, type LogClient, type LogEntry } from './logger';
import { toSafeJson } from './safeJson';

export interface RemoteLogOptions {
  url: string;
  /** Asked at each entry, which carries what was known about the app and its user at that moment. */
  getContext: () => object;
  /** Entries beyond this number are only counted. */
  maxMessagesPerInterval: number;
  /** The longest time in milliseconds that an entry waits for others to travel with. */
  maxWaitMs: number;
}

const LEVEL_NAMES = Object.keys(DebugLevels);

/** Posts log entries in batches, each a JSON list. */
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
      // Offline: these travel with the next entries. Logging the failure would only add to them.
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
