import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { ClientError, fetchAndRetryIfServerBusy, makeRequest, RequestBuilder } from './http';

const received: { url?: string; headers: IncomingHttpHeaders; body: string }[] = [];
let statuses: number[] = [];

const server = createServer(async (request, response) => {
  // On a busy machine, this request may arrive during the next test.
  if (request.url === '/silent') return;
  const chunks = await request.toArray();
  received.push({ url: request.url, headers: request.headers, body: Buffer.concat(chunks).toString() });
  response.writeHead(statuses.shift() ?? 200).end('{"answer":42}');
});

let baseUrl = '';
let waits: number[] = [];

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  baseUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

beforeEach(() => {
  received.length = 0;
  waits = [];
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(((callback: () => void, delay: number) => {
    waits.push(delay);
    setImmediate(callback);
  }) as typeof setTimeout);
});

afterEach(() => jest.restoreAllMocks());

const busy = (times: number) => Array<number>(times).fill(429);

test.each([
  {
    name: 'waits longer before each retry',
    maxDelay: undefined,
    responses: busy(3),
    status: 200,
    expected: [1000, 2000, 4000],
  },
  {
    name: 'gives up when the next delay would be too long',
    maxDelay: undefined,
    responses: busy(9),
    status: 429,
    expected: [1000, 2000, 4000, 8000, 16_000, 32_000, 64_000],
  },
  {
    name: 'does not retry when the first delay is too long',
    maxDelay: 400,
    responses: busy(2),
    status: 429,
    expected: [],
  },
  {
    name: 'does not retry after other error statuses',
    maxDelay: 4000,
    responses: [503],
    status: 503,
    expected: [],
  },
])('retrying a request: $name', async ({ maxDelay, responses, status, expected }) => {
  statuses = [...responses];
  const request = new RequestBuilder({ url: baseUrl }).post().json({ name: 'Ada' }).build();

  const response = await fetchAndRetryIfServerBusy(request, { maxDelay });

  expect(response.status).toBe(status);
  expect(waits).toEqual(expected);
  expect(received.map(({ body }) => body)).toEqual(Array(expected.length + 1).fill('{"name":"Ada"}'));
});

test('a request fails if the service never responds', async () => {
  const timeout = AbortSignal.timeout(50);
  jest.spyOn(AbortSignal, 'timeout').mockReturnValue(timeout);
  await expect(makeRequest(`${baseUrl}/silent`, {})).rejects.toThrow('aborted due to timeout');
});

test("a JSON request returns the parsed body, or throws an error with the response's status", async () => {
  statuses = [200, 500];
  const post = () => makeRequest(`${baseUrl}/extend`, { refreshToken: 'r' }, 'production');

  await expect(post()).resolves.toEqual({ answer: 42 });
  const failure = await post().catch((error: unknown) => error);

  expect(failure).toBeInstanceOf(ClientError);
  expect(failure).toMatchObject({
    message: 'error response from server, code: 500',
    responseStatus: 500,
  });
  expect(received[0]).toMatchObject({ url: '/extend?environment=production', body: '{"refreshToken":"r"}' });
});

test.each([
  ['/a', '/a?environment=b'],
  ['/a?', '/a?environment=b'],
  ['/a?environment=a&max=1&environment=c', '/a?environment=b&max=1'],
  ['/a?next=/x?y=1', '/a?next=%2Fx%3Fy%3D1&environment=b'],
])('%s becomes %s when the parameter "environment" is set', (path, expected) => {
  const request = new RequestBuilder({ url: `${baseUrl}${path}` }).query('environment', 'b').build();
  expect(request.url).toBe(`${baseUrl}${expected}`);
});

test('requests of one builder share its headers, but each has its own request id', () => {
  const builder = new RequestBuilder({ url: baseUrl })
    .auth('BEARER old')
    .header('authorization', 'BEARER new');
  const [first, second] = [builder.build().headers, builder.build().headers];

  expect(first.get('Authorization')).toBe('BEARER new');
  expect(first.get('HttpLogPageLoadId')).toBe(second.get('HttpLogPageLoadId'));
  expect(first.get('HttpLogRequestId')).not.toBe(second.get('HttpLogRequestId'));
});
