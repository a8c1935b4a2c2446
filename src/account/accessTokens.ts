import { systemDatabase } from '@/database/systemDatabase';
import { nowInSeconds } from '@/services/dates';
import type { LoginResponse } from './authClient';

export type AccessTokenType = 'AccessToken' | 'MagicLinkAccessToken';

/** A stored login to one event: the login service's response, and when the token and the login expire. */
export interface AccessToken extends LoginResponse {
  id: string;
  type: AccessTokenType;
  event: string;
  environment: string;
  accessToken: string;
  accessTokenTTL: number;
  /** When the token has to be refreshed, in Unix seconds. */
  expires: number;
  /** When the attendee has to log in again, in Unix seconds. */
  loginExpires: number;
}

/** Tokens are refreshed this much early, so that none expires while a request is on its way. */
const EXPIRY_MARGIN_SECONDS = 10;

let mockedLifetimes: { bearerTokenTTL?: number } = {};

/** Overrides the lifetime of new tokens, for the developer tools. An empty object ends the override. */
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
  // An override of zero is valid, too: the token has expired as soon as it is stored.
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
