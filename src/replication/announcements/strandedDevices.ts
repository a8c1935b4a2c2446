import { getPushKeyset, type PubNubConfig } from '@/database/announcements/pubNubConfigs';
import {
  deleteStrandedDevice,
  getStrandedDevices,
  type StrandedDevice,
  saveStrandedDevice,
} from '@/database/announcements/strandedDevices';
import { systemDatabase } from '@/database/systemDatabase';
import { getEventAccess } from '@/graphql/eventAccess';
import type { EventRecord } from '@/graphql/resolvers/directory/eventRecord';
import { notifications } from '@/platform/push/notifications';
import { getDevicePushToken } from '@/services/announcements/pushNotifications';
import { Logger } from '@/services/logging/logger';
import { describeFailure, isPermanentFailure } from './pubNubClient';
import type { PubNubManager } from './pubNubManager';
import { enqueuePushChange, PubNubPushClient } from './pubNubPushClient';
import { isPushAllowed, registerWithRetries } from './pushChannels';

/** Runs a step whose failure must not stop the others. Resolves to undefined if it fails. */
type Attempt = <Result>(step: () => Promise<Result>) => Promise<Result | undefined>;

const logger = new Logger('PubNubPushClient');

/** Returns configurations with new keys, for all downloaded events that the user may open. */
async function renewConfigs(manager: PubNubManager, attempt: Attempt): Promise<PubNubConfig[]> {
  const configs: PubNubConfig[] = [];
  const records = await systemDatabase.getDocuments<EventRecord>('EventRecord');
  for (const { id: eventId, environment, downloadStatus } of records) {
    if (downloadStatus !== 'DOWNLOADED') continue;
    await attempt(async () => {
      const { allowAccess } = await getEventAccess(manager.client, environment, eventId);
      if (allowAccess) configs.push(await manager.getPubNubConfig({ eventId, environment }, true));
    });
  }
  return configs;
}

/**
 * Removes the device from its keyset, with the key of any event that uses the same keyset. Resolves to false if there
 * is no such event.
 */
async function removeDevice(stranded: StrandedDevice, configs: PubNubConfig[]): Promise<boolean> {
  const config = configs.find((each) => getPushKeyset(each).subscribeKey === stranded.subscribeKey);
  if (!config) return false;
  await (await PubNubPushClient.create({ ...config, device: stranded.device })).removeDevice();
  await saveStrandedDevice({ ...stranded, remedy: 'deviceRemoved' });
  return true;
}

async function giveUpToken(manager: PubNubManager, stranded: StrandedDevice): Promise<void> {
  manager.deviceToken = {};
  await notifications.giveUpToken();
  await saveStrandedDevice({ ...stranded, remedy: 'tokenGivenUp' });
}

async function registerAgain(manager: PubNubManager, config: PubNubConfig): Promise<void> {
  if (!manager.deviceToken.token) manager.deviceToken = await getDevicePushToken();
  await registerWithRetries(manager, config, await isPushAllowed(manager, config, 'clearStrandedDevices'));
}

/**
 * Removes push registrations that a logout could not remove, because the attendee's key had expired. Any event's key
 * for the same PubNub keyset can remove the whole device, which is then registered again for each event. Until there is
 * such a key, the phone gives up its push token, so that the old registrations bring it no more messages. Each step is
 * stored, so that the removal continues after a failure or a restart.
 */
export const clearStrandedDevices = (manager: PubNubManager): Promise<void> =>
  enqueuePushChange(async () => {
    const devices = await getStrandedDevices();
    if (devices.length === 0) return;
    const failures: unknown[] = [];
    const attempt: Attempt = (step) =>
      step().catch((failure: unknown) => {
        if (isPermanentFailure(failure))
          logger.warn('Error while removing channels', describeFailure(failure));
        else failures.push(failure);
        return undefined;
      });

    const configs = await renewConfigs(manager, attempt);
    const removed: StrandedDevice[] = [];
    for (const stranded of devices) {
      if (stranded.remedy === 'deviceRemoved' || (await attempt(() => removeDevice(stranded, configs)))) {
        removed.push(stranded);
      } else if (!stranded.remedy) await giveUpToken(manager, stranded);
    }
    for (const config of configs) await attempt(() => registerAgain(manager, config));
    if (failures.length > 0) throw failures[0];
    for (const stranded of removed) await deleteStrandedDevice(stranded);
  });
