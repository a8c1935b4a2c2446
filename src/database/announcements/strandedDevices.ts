import type { DevicePushToken } from '@/services/announcements/announcementChannels';
import { systemDatabase } from '../systemDatabase';

/** A device with push registrations that the phone can't remove, since it has no valid key for their channels. */
export type StrandedDevice = {
  id: string;
  device: DevicePushToken;
  /** Subscribe key of the PubNub keyset that has the registrations. */
  subscribeKey: string;
  /** Last step that was taken to remove the registrations. */
  remedy?: 'tokenGivenUp' | 'deviceRemoved';
};

const STRANDED = 'StrandedPushDevice';

export const saveStrandedDevice = (stranded: StrandedDevice) =>
  systemDatabase.saveAppDocument(STRANDED, stranded.id, { stranded });

export const getStrandedDevices = async (): Promise<StrandedDevice[]> =>
  (await systemDatabase.getDocuments<{ stranded: StrandedDevice }>(STRANDED)).map(({ stranded }) => stranded);

export const deleteStrandedDevice = ({ id }: StrandedDevice) =>
  systemDatabase.deleteAppDocument(STRANDED, id);

/**
 * Whether the phone has given up its push token because of a stranded device. Don't request a new token then: Apple
 * may issue the same one, and the old registrations would apply to it again.
 */
export const isPushTokenGivenUp = async (): Promise<boolean> =>
  (await getStrandedDevices()).some(({ remedy }) => remedy === 'tokenGivenUp');
