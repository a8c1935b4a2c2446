/**
 * With Expo's `fetch` on iOS, `text()` and `json()` never settle when the connection breaks, or the request is
 * aborted, in the middle of the body. Remove when its native `text` fails with the request.
 */
export const withBodyErrors =
  (expoFetch: typeof fetch): typeof fetch =>
  async (input, init) => {
    const response = await expoFetch(input, init);
    const signal = init?.signal ?? (input instanceof Request ? input.signal : undefined);
    // A break before the stream has begun is told to nobody: then only the request's time limit ends the wait.
    if (signal && response.body) {
      Object.defineProperty(response, 'body', { value: failOnAbort(response.body, signal) });
    }
    // A copy reads everything from the stream, which does hear of a break.
    return response.clone();
  };

function failOnAbort<Chunk>(stream: ReadableStream<Chunk>, signal: AbortSignal): ReadableStream<Chunk> {
  // Not before it is read: a response whose stream has a reader can't be copied.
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
