import { request } from './request';

const STALL_TIMEOUT_MS = 20_000;
const DELAY_MS = 15_000;
const TEXT = 'Grüße aus 東京';

/**
 * Sends a request to which the gateway responds byte by byte, with long delays. If it `stalls`, the response never
 * ends.
 */
function requestFromSlowGateway({ stalls }: { stalls: boolean }) {
  const bytes = [...new TextEncoder().encode(TEXT)];
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (_url, init) => {
    const body = new ReadableStream({
      start: (stream) => init?.signal?.addEventListener('abort', () => stream.error(new Error('Aborted'))),
      async pull(stream) {
        await new Promise((resolve) => setTimeout(resolve, DELAY_MS));
        if (bytes.length) stream.enqueue(new Uint8Array(bytes.splice(0, 1)));
        else if (!stalls) stream.close();
      },
    });
    return new Response(body);
  });
  const { signal } = new AbortController();
  const outcome = request('session', 'http://gateway', { signal }, STALL_TIMEOUT_MS).catch(
    (failure) => failure,
  );
  return jest.runAllTimersAsync().then(() => outcome);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a response may take minutes as long as data arrives', async () => {
  expect(await requestFromSlowGateway({ stalls: false })).toMatchObject({ text: TEXT });
});

test('a response that stalls is aborted, but isn’t reported as a timeout, because the gateway has responded', async () => {
  expect(await requestFromSlowGateway({ stalls: true })).toMatchObject({ isTimeout: false });
});
