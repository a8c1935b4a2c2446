import { setDefault } from '../settings/configuration';
import { Logger, setLogClient } from './logger';
import { appendToLogContext, initializeLogging, removeFromLogContext } from './logging';

test('remote log entries contain the ids of the open event and the logged-in attendee', async () => {
  const bodies: string[] = [];
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (request) => {
    bodies.push(await (request as Request).text());
    return new Response();
  });
  const logger = new Logger('test');
  const { tarnelService } = await setDefault('production', { isAppium: true });

  appendToLogContext({ eventId: 'too early' });
  await initializeLogging({ logToServer: true, logServiceUrl: `${tarnelService.url}/log` });
  logger.warn('started');
  appendToLogContext({ eventId: 'E1', attendeeId: 'A1' });
  logger.warn('opened');
  removeFromLogContext('attendeeId');
  logger.warn('logged out');
  await jest.advanceTimersByTimeAsync(5000);

  const entries = bodies.flatMap((body) => JSON.parse(body));
  expect(entries.map(({ message, eventId, attendeeId }) => [message, eventId, attendeeId])).toEqual([
    ['started', undefined, undefined],
    ['opened', 'E1', 'A1'],
    ['logged out', 'E1', undefined],
  ]);
  // The device id is only sent under test automation.
  expect(entries[0]).toHaveProperty('device_id');

  setLogClient({ log: () => undefined });
  jest.restoreAllMocks();
  jest.useRealTimers();
});
