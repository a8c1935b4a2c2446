import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Logger } from '@/services/logging/logger';
import { waitUntil } from '@/testing/waitUntil';
import { actionReporterMiddleware } from './actionReporterMiddleware';
import { createFactProvider, defaultFactProvider, readDeviceId, simpleFactProvider } from './factProviders';
import { FactStore, type ReportedFact } from './factStore';
import { factReporter, reportPendingFacts } from './reportFacts';
import { isBotUserAgent, zoziraAnalyticsReporter } from './zoziraAnalyticsReporter';

const facts = (count: number): ReportedFact[] =>
  Array.from({ length: count }, (_, index) => ({ type: index % 2 ? 'odd' : 'even' }));

test('the first fact is sent at once, and all that follow within 5 seconds are sent together', () => {
  jest.useFakeTimers();
  const analyticsReporter = jest.fn();
  const store = new FactStore();
  const flush = reportPendingFacts(store, { analyticsReporter });

  for (const type of ['first', 'second', 'third']) factReporter({ type }, store, {}, flush);
  expect(analyticsReporter.mock.calls).toEqual([[[{ type: 'first' }]]]);
  jest.advanceTimersByTime(4999);
  expect(analyticsReporter).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  expect(analyticsReporter).toHaveBeenLastCalledWith([{ type: 'second' }, { type: 'third' }]);
  jest.advanceTimersByTime(60_000);
  expect(analyticsReporter).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('of too many facts at once, only their number is sent', () => {
  const analyticsReporter = jest.fn();
  for (const count of [19, 20]) factReporter(facts(count), new FactStore(), { analyticsReporter });

  const [[all], [counted]] = analyticsReporter.mock.calls;
  expect(all).toHaveLength(19);
  expect(counted).toEqual([
    {
      type: 'quorvin-analytics-middleware/METRICS_THRESHOLD_VIOLATED',
      even: 10,
      odd: 10,
      ts: expect.any(Number),
    },
  ]);
});

test("facts wait until the phone is online, and one that can't be sent doesn't block the next", () => {
  const sent: unknown[] = [];
  const analyticsReporter = (list: ReportedFact[]) => sent.push(...JSON.parse(JSON.stringify(list)));
  const store = new FactStore();
  const endless: ReportedFact = {};
  endless.self = endless;

  factReporter({ type: 'offline' }, store, { analyticsReporter, hasInternetConnectivity: false });
  expect(sent).toEqual([]);
  factReporter({ type: 'online' }, store, { analyticsReporter });
  expect(() => factReporter(endless, store, { analyticsReporter })).toThrow();
  factReporter({ type: 'later' }, store, { analyticsReporter });
  expect(sent).toEqual([{ type: 'offline' }, { type: 'online' }, { type: 'later' }]);
});

test('the Redux middleware sends facts about actions, and about errors of the fact provider', () => {
  const analyticsReporter = jest.fn();
  const perAction = simpleFactProvider<number>({
    add: (before, _action, after) => ({ type: 'added', before, after }),
    fail: () => {
      throw new Error('no idea');
    },
  });
  const factProvider = createFactProvider(true, defaultFactProvider, perAction);
  const options = { analyticsReporter, maxWaitMs: 0, factProvider };
  let state = 1;
  const dispatch = actionReporterMiddleware<number>(options)({ getState: () => state })(() => ++state);

  expect(['add', 'toString', 'fail'].map((type) => dispatch({ type }))).toEqual([2, 3, 4]);
  expect(analyticsReporter.mock.calls.flat(2)).toEqual([
    { type: 'added', before: 1, after: 2, ts: expect.any(Number) },
    { type: 'quorvin-analytics-middleware/ERROR', error: 'Error: no idea', ts: expect.any(Number) },
  ]);
});

test('only the first error response of the endpoint is logged', async () => {
  const bodies: unknown[] = [];
  const server = createServer(async (request, response) => {
    bodies.push(JSON.parse(Buffer.concat(await request.toArray()).toString()), request.headers.authorization);
    response.writeHead(500).end('full');
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const error = jest.spyOn(Logger.prototype, 'error').mockReturnValue();
  const report = zoziraAnalyticsReporter(`http://127.0.0.1:${(server.address() as AddressInfo).port}`, {
    authToken: 'secret',
  });

  report(facts(1));
  await waitUntil(() => error.mock.calls.length === 1);
  report(facts(2));
  await waitUntil(() => bodies.length === 4);
  server.closeAllConnections();
  await new Promise((resolve) => server.close(resolve));

  expect(bodies).toEqual([facts(1), 'secret', facts(2), 'secret']);
  expect(error.mock.calls).toEqual([['fact api returned a non-200/201/204 return code', 500, 'full']]);
  error.mockRestore();
});

test.each([
  ['analytics=user=7&device-id=D1&x=2', 'D1'],
  ['theme=dark; analytics=device-id=D2', 'D2'],
  ['analytics=user=7', undefined],
  ['', undefined],
])('the device id in the cookies %j is %s', (cookies, deviceId) => {
  expect(readDeviceId(cookies)).toBe(deviceId);
});

test('crawlers are recognised by their user agent', () => {
  const agents = [
    'Mozilla/5.0 (compatible; Googlebot/2.1)',
    'AdsBot-Google',
    'Mozilla/5.0 (iPhone)',
    undefined,
  ];
  expect(agents.map((userAgent) => isBotUserAgent({ userAgent }))).toEqual([true, true, false, false]);
});
