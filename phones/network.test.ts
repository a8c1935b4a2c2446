import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setUpApp } from './support/app';
import { phone } from './support/phone';
import { findByText } from './support/screen';

setUpApp({ isAppium: true });

/** Sends the beginning of a response, and closes the connection after the number of milliseconds in the path. */
const server = createServer(({ url = '' }, response) => {
  response.write('{"results": [', () => setTimeout(() => response.destroy(), Number(url.slice(1))).unref());
});

beforeAll(async () => {
  await once(server.listen(0, '127.0.0.1'), 'listening');
  await findByText('Find your event');
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test.each([
  ['is interrupted', { hangUp: 500, limit: 60_000 }],
  ['is interrupted at once', { hangUp: 0, limit: 1_000 }],
  ['stalls', { hangUp: 60_000, limit: 1_000 }],
])(
  'fetch rejects if the response %s',
  async (_, { hangUp, limit }) => {
    const { port } = server.address() as AddressInfo;
    const body = phone.evaluate(
      `fetch('http://127.0.0.1:${port}/${hangUp}', { signal: AbortSignal.timeout(${limit}) })
        .then((response) => response.text())`,
    );
    await expect(body).rejects.toBeDefined();
  },
  10_000,
);
