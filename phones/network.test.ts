import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { openSocketWithSession } from '@/platform/documents/replication/session';
import { onNetworkStateChange, readNetworkState } from '@/platform/network/networkState';
import { runApp } from '@/platform/shell/runApp';

/** Begins an answer, and hangs up after as many milliseconds as the path says. */
const server = createServer(({ url = '' }, response) => {
  response.write('{"results": [', () => setTimeout(() => response.destroy(), Number(url.slice(1))).unref());
});

beforeAll(async () => {
  runApp('Network', () => null);
  await once(server.listen(0, '127.0.0.1'), 'listening');
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test.each([
  ['breaks off', { hangUp: 500, limit: 60_000 }],
  ['breaks off at once', { hangUp: 0, limit: 1_000 }],
  ['falls silent', { hangUp: 60_000, limit: 1_000 }],
])(
  'an answer that %s fails',
  async (_, { hangUp, limit }) => {
    const { port } = server.address() as AddressInfo;
    const response = await fetch(`http://127.0.0.1:${port}/${hangUp}`, {
      signal: AbortSignal.timeout(limit),
    });
    await expect(response.text()).rejects.toBeDefined();
  },
  10_000,
);

test('the sync session reaches the gateway beside a cookie that the phone keeps', async () => {
  const { port } = server.address() as AddressInfo;
  openSocketWithSession('0a1b', `ws://127.0.0.1:${port}`);
  const [{ headers }, socket] = await once(server, 'upgrade');
  socket.destroy();
  expect(headers.cookie.split(/; */)).toContain('SyncGatewaySession=0a1b');
});

test('a network that blocks foreign addresses is not taken for none', async () => {
  const heard = new Set<boolean | null>();
  const stop = onNetworkStateChange(({ isInternetReachable }) => heard.add(isInternetReachable));
  await wait(200);
  stop();
  expect([...heard]).toEqual([true]);
  expect(await readNetworkState()).toMatchObject({ isInternetReachable: true });
});
