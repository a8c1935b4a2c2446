/*
 * Runs the version check against a local sandbox server and the system database. The tests share
 * both, so their order matters: the first one expects that no response has been stored yet for
 * this version, and later ones leave their stored response behind. Each test sets the server's
 * decision or a fault, then compares what the check returns.
 */
import { Analytics } from '@/account/analytics';
import { systemDatabase } from '@/database/systemDatabase';
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { getSystemConfig } from '@/services/settings/configuration';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { checkUpgradeRequired, dismissSuggestedUpdate } from './versionCheck';

let sandbox: Sandbox;

/**
 * Sets the status and store link with which the sandbox answers later version checks.
 */
const decide = (status: string, storeUrl?: string) =>
  fetch(`${sandbox.url}/control/app-versions/decide`, {
    method: 'POST',
    body: JSON.stringify({ status, storeUrl }),
  });

beforeAll(async () => {
  sandbox = await startSandbox({ port: sandboxPort, events: () => [] });
  await systemDatabase.open();
});
afterAll(() => sandbox.stop());

test('without any response of the service, the app starts, and sends a fact about that', async () => {
  await Analytics.getInstance().initialize(getSystemConfig());
  sandbox.faults.set('app-versions', { status: 500 });
  expect((await checkUpgradeRequired()).updateType).toBe('AVAILABLE');
  sandbox.faults.restoreAll();

  let facts: unknown[] = [];
  // The check doesn't wait for its fact to be delivered, so this asks again until one has arrived.
  // If none comes, the test runs into its time limit.
  while (facts.length === 0) facts = await (await fetch(`${sandbox.url}/control/analytics/facts`)).json();
  expect(facts).toMatchObject([{ event_name: 'app_opened', updateFromCacheOrServer: null }]);
});

test('a dismissed suggestion to update is not shown again', async () => {
  await decide('SUGGEST_UPDATE', 'https://store.example/app');
  const suggestion = { updateType: 'SUGGEST_UPDATE', storeUrl: 'https://store.example/app' };
  expect(await checkUpgradeRequired()).toEqual(suggestion);

  await dismissSuggestedUpdate();
  // The server still suggests the update here, so the changed result comes from the stored
  // dismissal.
  expect((await checkUpgradeRequired()).updateType).toBe('AVAILABLE');
});

test('an update stays required while the service can’t be reached', async () => {
  await decide('REQUIRE_UPDATE', 'https://store.example/app');
  expect((await checkUpgradeRequired()).updateType).toBe('REQUIRE_UPDATE');

  sandbox.faults.set('app-versions', { cut: true });
  // With the connection cut, the result comes from the response that the previous check stored.
  expect((await checkUpgradeRequired()).updateType).toBe('REQUIRE_UPDATE');
});
