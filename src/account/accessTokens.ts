import { systemDatabase } from '@/database/systemDatabase';
import { nowInSeconds } from '@/services/dates';
import type { LoginResponse } from './authClient';

export type AccessTokenType = 'AccessToken' | 'MagicLinkAccessToken';

/** A login to one event as it is stored: the service's answer, and when it ends. */
export interface AccessToken extends LoginResponse {
  id: string;
  type: AccessTokenType;
  event: string;
  environment: string;
  accessToken: string;
  accessTokenTTL: number;
  /** Unix seconds: from then on the token has to be refreshed. */
  expires: number;
  /** Unix seconds: from then on the attendee has to log in again. */
  loginExpires: number;
}

/** Tokens are renewed a little early, so that none expires on its way to a service. */
const EXPIRY_MARGIN_SECONDS = 10;

let mockedLifetimes: { bearerTokenTTL?: number } = {};

/** Lets the developer tools shorten the life of tokens; an empty record ends it. */
export function setMockTTLOverrides(overrides: { bearerTokenTTL?: number }): void {
  mockedLifetimes = { ...overrides };
}

export const readToken = (
  eventId: string,
  environment: string,
  type: AccessTokenType,
): Promise<AccessToken | undefined> => systemDatabase.getEnvironmentDocument(type, eventId, environment);

export async function storeToken(
  eventId: string,
  response: LoginResponse,
  environment: string,
  type: AccessTokenType,
): Promise<AccessToken> {
  // A mocked lifetime of zero counts: the token has expired as soon as it is stored.
  const lifetime = mockedLifetimes.bearerTokenTTL ?? response.bearerTokenTTL;
  const token: AccessToken = {
    ...response,
    id: eventId,
    type,
    event: eventId,
    environment,
    bearerTokenTTL: lifetime,
    accessToken: response.bearerToken,
    accessTokenTTL: lifetime,
    expires: nowInSeconds() + lifetime - EXPIRY_MARGIN_SECONDS,
    loginExpires: nowInSeconds() + response.refreshTokenTTL,
  };
  await systemDatabase.saveEventTaggedDocument(eventId, eventId, type, token, environment);
  return token;
}

export async function deleteToken(
  eventId: string,
  environment: string,
  type: AccessTokenType,
): Promise<void> {
  const token = await readToken(eventId, environment, type);
  if (token) await systemDatabase.deleteEnvironmentDocument(type, eventId, environment);
}

export const hasAccess = (token: AccessToken | null): token is AccessToken =>
  Boolean(token?.accessToken?.trim());

export const isExpired = ({ expires }: AccessToken): boolean => expires < nowInSeconds();

export const isLoginExpired = ({ loginExpires }: AccessToken): boolean => loginExpires < nowInSeconds();
