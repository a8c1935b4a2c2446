import { getAbortSignal } from './getAbortSignal';

/**
 * Wraps the `fetch` of phones for PubNub 12, which ignores all failures whose message contains "abort" or "cancel", as
 * if it had aborted the request itself. After "Software caused connection abort", which Android reports when the phone
 * changes networks, it would receive no more announcements. Remove when PubNub checks its signal instead.
 */
export const withConnectionErrors =
  (phoneFetch: typeof fetch): typeof fetch =>
  async (input, init) => {
    try {
      return await phoneFetch(input, init);
    } catch (failure) {
      // Other failures keep their message, because it tells the log what is wrong with the connection.
      if (getAbortSignal(input, init)?.aborted || !/abort|cancel/i.test(String(failure))) throw failure;
      throw new TypeError('Network request failed', { cause: failure });
    }
  };
