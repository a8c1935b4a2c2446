import type PubNub from 'pubnub';
import type { Keyset, PubNubConfig } from '@/database/announcements/pubNubConfigs';
import { FetchError } from '@/graphql/resolverFramework/fetchRequest';
import { HTTP_ERROR_CODES } from '@/services/announcements/announcementChannels';
import { getPubNubUrl } from '@/services/settings/configuration';
import { isRecord } from '@/theme/records';

/** The SDK loads with the first client. */
export async function createPubNubClient(config: PubNubConfig, keyset: Keyset): Promise<PubNub> {
  const { default: Client } = await import('pubnub');
  const { host, protocol } = getPubNubUrl(config.environment);
  return new Client({
    publishKey: keyset.publishKey,
    subscribeKey: keyset.subscribeKey,
    authKey: config.authKey,
    userId: config.uuid,
    origin: host,
    ssl: protocol === 'https:',
    // The event engine tells of a refused key without its code, and doesn't subscribe again with a new one.
    enableEventEngine: false,
    retryConfiguration: Client.NoneRetryPolicy(),
    restore: true,
    suppressLeaveEvents: true,
  });
}

/** What may be logged of a failure. The SDK's own records hold the request's address, and so the key. */
export function describeFailure(failure: unknown) {
  if (!(failure instanceof Object)) return { message: String(failure) };
  const status = 'status' in failure ? failure.status : failure;
  if (failure instanceof Error && status === failure) return { message: failure.message };
  const { statusCode, operation, category } = isRecord(status) ? status : { ...Object(status) };
  return { statusCode, operation, category };
}

/** The key has expired, or doesn't grant the channel. */
export const isForbidden = (failure: unknown): boolean =>
  describeFailure(failure).statusCode === HTTP_ERROR_CODES.FORBIDDEN;

/** Asking again would get the same answer. */
export function isPermanentFailure(failure: unknown): boolean {
  const { statusCode } = failure instanceof FetchError ? failure : describeFailure(failure);
  return statusCode >= 400 && statusCode < 500 && statusCode !== 429;
}
