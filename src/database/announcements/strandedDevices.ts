import type { DevicePushToken } from '@/services/announcements/announcementChannels';
import { systemDatabase } from '../systemDatabase';

/** A device that is still registered for push channels which no key of this phone opens any more. */
export type StrandedDevice = {
  id: string;
  device: DevicePushToken;
  /** Of the keyset that holds the registrations. */
  subscribeKey: string;
  /** What has been done about it so far. */
  remedy?: 'tokenGivenUp' | 'deviceRemoved';
};

const STRANDED = 'StrandedPushDevice';

export const saveStrandedDevice = (stranded: StrandedDevice) =>
  systemDatabase.saveAppDocument(STRANDED, stranded.id, { stranded });

export const getStrandedDevices = async (): Promise<StrandedDevice[]> =>
  (await systemDatabase.getDocuments<{ stranded: StrandedDevice }>(STRANDED)).map(({ stranded }) => stranded);

export const deleteStrandedDevice = ({ id }: StrandedDevice) =>
  systemDatabase.deleteAppDocument(STRANDED, id);

/** Apple may hand out the same token again, and with it what is registered for it. */
export const isPushTokenGivenUp = async (): Promise<boolean> =>
  (await getStrandedDevices()).some(({ remedy }) => remedy === 'tokenGivenUp');
