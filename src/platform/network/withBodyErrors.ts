import { getAbortSignal } from './getAbortSignal';

/**
 * Wraps the `fetch` of Expo 57 on iOS, whose `text()` and `json()` never settle if the connection breaks or the request
 * is aborted in the middle of the body. Remove when Expo's own `text()` rejects in these cases.
 */
export const withBodyErrors =
  (expoFetch: typeof fetch): typeof fetch =>
  async (input, init) => {
    const response = await expoFetch(input, init);
    const signal = getAbortSignal(input, init);
    // Expo doesn't report a connection that breaks before the stream is read. Then only the timeout of the request
    // aborts it, so the stream has to fail when the signal aborts.
    if (signal && response.body) {
      Object.defineProperty(response, 'body', { value: failOnAbort(response.body, signal) });
    }
    // Unlike Expo's native `text()`, the methods of a cloned response read the stream, which does report a broken
    // connection.
    return response.clone();
  };

function failOnAbort<Chunk>(stream: ReadableStream<Chunk>, signal: AbortSignal): ReadableStream<Chunk> {
  // Created when reading starts, because a response can't be cloned once its stream has a reader.
  let reader: ReadableStreamDefaultReader<Chunk> | undefined;
  return new ReadableStream({
    start(controller) {
      const fail = () => controller.error(signal.reason ?? new Error('The request was aborted'));
      if (signal.aborted) fail();
      else signal.addEventListener('abort', fail);
    },
    async pull(controller) {
      reader ??= stream.getReader();
      const { done, value } = await reader.read();
      if (done) controller.close();
      else controller.enqueue(value);
    },
  });
}
