/*
 * Replaces the monitoring service and device statistics with mocks, and runs the real metrics and
 * configuration code between them. Calls to the service are collected in `mockSent`, with the kind
 * of call first, so that tests can compare kind, arguments and order at once. Monitoring needs
 * both the build setting, mocked here for the whole file, and the launch option, which is set
 * again before each test.
 */
import { raiseUncaughtError, raiseUnhandledRejection } from '@/platform/reporting/unhandledErrors.node';
import { getSystemConfig, setDefault } from '../settings/configuration';
import { initializeMetrics, recordMetric } from './metrics';

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables just
 * if the names start with "mock".
 */
const mockSent: unknown[][] = [];
jest.mock('@/platform/reporting/monitoring', () => ({
  monitoring: {
    addAction: async (...call: unknown[]) => mockSent.push(['action', ...call]),
    addError: async (...call: unknown[]) => mockSent.push(['error', ...call]),
    warn: async (...call: unknown[]) => mockSent.push(['warning', ...call]),
  },
}));

const mockStatistics = { readMemory: jest.fn(), readStorage: jest.fn(), onLowMemory: jest.fn() };
jest.mock('@/platform/device/deviceStatistics', () => ({
  // A getter, because the factory runs during the imports, before `mockStatistics` has a value. It
  // is read when the metrics code needs it.
  get deviceStatistics() {
    return mockStatistics;
  },
}));

jest.mock('@/platform/shell/buildSettings', () => {
  const { buildSettings } = jest.requireActual('@/platform/shell/buildSettings');
  // The setting is the string 'true', as in a real build. The configuration converts it to a
  // boolean.
  return { buildSettings: { ...buildSettings, DATADOG_ENABLED: 'true' } };
});

const environment = 'production';

beforeEach(async () => {
  mockSent.length = 0;
  mockStatistics.readMemory.mockReturnValue({ appUsed: 1, systemTotal: 4, systemFree: 2, systemUsed: 2 });
  mockStatistics.readStorage.mockReturnValue({ total: 64, free: 60, used: 4 });
  await setDefault(environment, { enableDatadog: true });
});

test('actions, errors and warnings are recorded only if monitoring is enabled', async () => {
  const attributes = { environment, error: { message: 'Oh', stack: 'here' } };
  // `isAction` takes precedence: these attributes contain an error, but an action is recorded.
  await recordMetric('Tapped', attributes, true);
  await recordMetric('Failed', attributes);
  await recordMetric('Low', { environment });
  // `getConfig` throws for an environment that isn't configured. `recordMetric` swallows that, so
  // the test continues and nothing is sent.
  await recordMetric('Lost', { environment: 'nowhere' });
  // Without launch options monitoring is off again, which is why 'Unwanted' is missing below.
  await setDefault(environment);
  await recordMetric('Unwanted', attributes);

  expect(mockSent).toEqual([
    ['action', 'Tapped', attributes],
    ['error', 'Failed', 'here', attributes],
    ['warning', 'Low', { environment }],
  ]);
});

test('unhandled errors are reported once, with the memory and storage in use if these can be read', async () => {
  initializeMetrics(getSystemConfig());
  // The second call stands for a retried start-up. If it registered the handlers again, each error
  // would be sent twice.
  initializeMetrics(getSystemConfig());
  raiseUncaughtError(new Error('Oh'));
  // From here on, the memory values are lost as well, since one failed reading discards both.
  mockStatistics.readStorage.mockImplementation(() => {
    throw new Error('no access');
  });
  // A promise can be rejected without a reason, which must lead to an empty message and stack
  // rather than an exception in the handler.
  raiseUnhandledRejection(undefined);
  mockStatistics.onLowMemory.mock.calls[0][0]();
  // The handlers don't wait for their reports, so pending promises get a chance to settle before
  // the check.
  await new Promise(setImmediate);

  expect(mockSent).toEqual([
    [
      'error',
      'Unhandled Exception',
      expect.stringContaining('Oh'),
      expect.objectContaining({ environment, MemoryAppUsed: 1, StorageFree: 60 }),
    ],
    ['error', 'Unhandled Rejected Promise', '', { environment, error: { message: '', stack: '' } }],
    [
      'warning',
      'Low Memory Warning',
      { environment, m: 'MemoryAppUsed: 1 SystemTotal: 4 SystemFree: 2 SystemUsed: 2' },
    ],
  ]);
});
