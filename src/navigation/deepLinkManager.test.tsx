import { track } from '@/account/analytics';
import { DebugLevels, setLogClient } from '@/services/logging/logger';
import { fetchNetworkState, type NetworkState } from '@/services/network';
import { recordMetric } from '@/services/reporting/metrics';
import { DeepLinkManager } from './deepLinkManager';
import { NavigationActions } from './navigationActions';
import { isReadyRef, onNavigationReady } from './navigationRef';

jest.mock('@/account/analytics');
jest.mock('@/services/network');
jest.mock('@/services/reporting/metrics');

const manager = DeepLinkManager.getInstance();
const log = jest.fn();
let opened: unknown[][];

const setConnected = (isConnected: boolean) =>
  jest.mocked(fetchNetworkState).mockResolvedValue({ isConnected } as NetworkState);

beforeEach(() => {
  jest.clearAllMocks();
  setLogClient({ log });
  setConnected(true);
  isReadyRef.current = true;
  opened = [];
  for (const name of [
    'openEvent',
    'openMagicLinkVerification',
    'openMagicLinkExpiration',
    'openMagicLinkOfflineError',
  ] as const) {
    jest
      .spyOn(NavigationActions, name)
      .mockImplementation((...args: unknown[]) => void opened.push([name, ...args]));
  }
});

const event = { environment: 'production', eventId: 'E1' };
const login = {
  ...event,
  '+clicked_branch_link': true,
  '+match_guaranteed': true,
  '~feature': 'login',
  '~referring_link': 'https://links.example/secret-path?secret',
  entityId: 'U1',
  pin: 'secret-pin',
  magicTokenId: 'secret-token',
  magicTokenVerificationId: 'secret-check',
};
const plain = (url: string) => ({ '+non_branch_link': url });
const OPEN = [['openEvent', 'production', 'E1']];

test.each([
  [
    'a login link starts the verification of the magic link',
    login,
    [['openMagicLinkVerification', 'E1', 'U1', 'secret-pin', 'production', 'secret-token', 'secret-check']],
  ],
  [
    'a login link that another phone may have clicked only opens the event',
    { ...login, '+match_guaranteed': false },
    OPEN,
  ],
  [
    'a login link with an unknown environment only opens the event',
    { ...login, environment: 'constructor' },
    [['openEvent', 'constructor', 'E1']],
  ],
  [
    'a login link without an event id only opens the event',
    { ...login, eventId: { a: 1 } },
    [['openEvent', 'production', '']],
  ],
  [
    'an event link opens the event',
    { ...login, '~feature': 'openEvent', '~referring_link': 'https://links.example/e?secret' },
    OPEN,
  ],
  [
    'a link with an unknown feature opens nothing',
    { '+clicked_branch_link': true, '~feature': 'toString' },
    [],
  ],
  [
    'an expired login link opens the message about that',
    plain('https://a.example/?x?feature=login&environment=production&eventId=E1&pin=secret'),
    [['openMagicLinkExpiration', { ...event, redirect: 'EventNavigator', forceCloseEvent: true }]],
  ],
  [
    'an expired event link opens nothing',
    plain('https://a.example/?feature=openEvent&environment=production&eventId=E1'),
    [],
  ],
  ['a URL of another website opens nothing', plain('https://a.example/?pin=secret%E0%A4%A'), []],
  [
    'a URL of a screen is left to React Navigation',
    plain('zizazivizeri://auth/link?feature=login&pin=secret'),
    [],
  ],
  ['a launch without a link opens nothing', undefined, []],
])('%s, and logs no secret', async (_name, params, expected) => {
  await manager.onBranchEvent({ params });
  expect(opened).toEqual(expected);
  const told = [log, track, recordMetric].map((listener) => jest.mocked(listener).mock.calls);
  expect(JSON.stringify(told)).not.toContain('secret');
});

test.each([
  ['Session initialization already happened. To force a new session, set an extra of the intent.', 'WARN'],
  ['The key is invalid.', 'ERROR'],
] as const)('an error from Branch is logged at the right level: %s', async (error, level) => {
  await manager.onBranchEvent({ error });
  expect(log.mock.calls).toEqual([[expect.objectContaining({ level: DebugLevels[level] })]]);
});

test('a login link opens a message if the phone is offline, even if the link has expired', async () => {
  setConnected(false);
  await manager.onBranchEvent({ params: { ...login, expired: true } });
  expect(opened).toEqual([['openMagicLinkOfflineError']]);
});

test('the link that launched the app is opened once navigation is ready', async () => {
  isReadyRef.current = false;
  const following = manager.onBranchEvent({ params: { ...login, '~feature': 'openEvent' } });
  await new Promise<void>((resolve) => setImmediate(resolve));
  expect(opened).toEqual([]);
  onNavigationReady();
  await following;
  expect(opened).toEqual(OPEN);
});
