const PUSH_CHANNEL_PREFIX = 'notif_';
export const PUSH_PUBLIC_CHANNEL_SUFFIX = 'public';
export const ATTENDEE_READ_STATUS_CHANNEL_SUFFIX = '-pnread';
/** Type of the PubNub message action that deletes an announcement. The action's value is the announcement's id. */
export const DELETE_MESSAGE_ACTION_TYPE = 'deleted';
export const HTTP_ERROR_CODES = { FORBIDDEN: 403 } as const;

export const ApptAnnouncementActionType = Object.freeze({
  INVITE: 'INVITE',
  ACCEPT: 'ACCEPT',
  UPDATE: 'UPDATE',
  CANCEL: 'CANCEL',
  DECLINE: 'DECLINE',
  PROPOSE: 'PROPOSE',
});

/** The device's token for push notifications. Empty until the app has received one. */
export interface DevicePushToken {
  token?: string;
  os?: string;
}

type Name = string | null | undefined;

export const getPushGateway = ({ os }: DevicePushToken) => (os === 'ios' ? 'apns2' : 'gcm');

export const removeHyphenFrom = (text: string): string => text.replaceAll('-', '');

export const isAnnouncementChannelName = (name: Name): boolean => !!name?.startsWith(PUSH_CHANNEL_PREFIX);

export const isPushPublicChannelName = (name: Name): boolean => !!name?.endsWith(PUSH_PUBLIC_CHANNEL_SUFFIX);

export const isAttendeeAnnouncementReadStatusChannel = (name: Name): boolean =>
  isAnnouncementChannelName(name) && !!name?.endsWith(ATTENDEE_READ_STATUS_CHANNEL_SUFFIX);

export const isAnnouncementAndNotAttendeeReadStatusChannel = (name: Name): boolean =>
  isAnnouncementChannelName(name) && !isAttendeeAnnouncementReadStatusChannel(name);

export const isApptAnnouncementChannel = (name: Name): boolean =>
  isAnnouncementChannelName(name) && !!name?.endsWith('appt');

/** Whether the announcement only reports a change to an appointment, and the attendee needn't respond. */
export function isInformationalApptAnnouncement(
  metadata?: { entity?: { action?: string | null } | null } | null,
): boolean {
  const action = metadata?.entity?.action?.toUpperCase();
  const { INVITE, UPDATE } = ApptAnnouncementActionType;
  return !!action && action !== INVITE && action !== UPDATE;
}

export const getAnnouncementChannelForEventAndAttendee = (
  environment: string,
  eventId: string,
  attendeeId: string,
  tail: string,
): string =>
  `${PUSH_CHANNEL_PREFIX}${environment}_${removeHyphenFrom(eventId)}.${removeHyphenFrom(attendeeId)}${tail}`;

export function getEventIdFromChannelName(name: string): string {
  const digits = name.split('.')[0]?.split('_')[2] ?? '';
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

export const getEnvironmentFromChannelName = (name: string): string => name.split('_')[1] ?? '';

export const checkIfEmptyChannels = (channels: string[]): boolean => channels.length === 0;

/** Returns the current time as a PubNub timetoken, in units of 100 ns. A number can't hold its 17 digits exactly. */
export const dateToTimetoken = (): string => `${Date.now()}0000`;

/**
 * Whether `one` is later than `other`, or there is no `other`. Always throws if `one` is no valid timetoken: stored
 * as a channel's position, it would make all later reads of the channel fail.
 */
export const isLaterTimetoken = (one: string, other?: string | null): boolean =>
  BigInt(one) > BigInt(other ?? -1);

/** Returns the timetoken's time as an ISO date, rounded up to a full second. */
export function timetokenToDate(timetoken: string): string {
  const perSecond = BigInt(10_000_000);
  const seconds = (BigInt(timetoken) + perSecond - BigInt(1)) / perSecond;
  return new Date(Number(seconds) * 1000).toISOString();
}
