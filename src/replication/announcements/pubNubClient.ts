import type PubNub from 'pubnub';
import type { Keyset, PubNubConfig } from '@/database/announcements/pubNubConfigs';
import { FetchError } from '@/graphql/resolverFramework/fetchRequest';
import { HTTP_ERROR_CODES } from '@/services/announcements/announcementChannels';
import { getPubNubUrl } from '@/services/settings/configuration';
import { isRecord } from '@/theme/records';

/** Creates a PubNub client. The SDK is only loaded for the first one. */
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
    // The event engine of PubNub 12 reports a refused key without its status code, and doesn't subscribe again with a
    // new key.
    enableEventEngine: false,
    retryConfiguration: Client.NoneRetryPolicy(),
    restore: true,
    suppressLeaveEvents: true,
  });
}

/**
 * Returns the parts of a failure that may be logged. Errors of the SDK contain the URL of the request, and with it the
 * key.
 */
export function describeFailure(failure: unknown) {
  if (!(failure instanceof Object)) return { message: String(failure) };
  const status = 'status' in failure ? failure.status : failure;
  if (failure instanceof Error && status === failure) return { message: failure.message };
  const { statusCode, operation, category } = isRecord(status) ? status : { ...Object(status) };
  return { statusCode, operation, category };
}

/** Whether the service has refused the key, because it has expired or doesn't grant access to the channel. */
export const isForbidden = (failure: unknown): boolean =>
  describeFailure(failure).statusCode === HTTP_ERROR_CODES.FORBIDDEN;

/** Whether the same request would fail again. */
export function isPermanentFailure(failure: unknown): boolean {
  const { statusCode } = failure instanceof FetchError ? failure : describeFailure(failure);
  return statusCode >= 400 && statusCode < 500 && statusCode !== 429;
}
