import { getRandomValues, sha256 } from '@/platform/cryptography/cryptography';
import { operatingSystem } from '@/platform/device/operatingSystem';
import type { LocalScalars } from '@/services/gql';
import { fetchWithTimeout, RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { buildConfig, getConfig } from '@/services/settings/configuration';
import { checkLoginResponse, type LoginResponse } from './authClient';

const STATE_ALPHABET = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-._~';
const VERIFIER_ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789~!@#$%^&*()_+=-';

export const SSO_REDIRECT_SCHEME = operatingSystem === 'ios' ? 'mobile-auth' : 'https';

/** URL to which the login service redirects after a login, as it is registered there for this app. */
export const AuthenticatedSSORedirectURL = `${SSO_REDIRECT_SCHEME}://${buildConfig.SSO_REDIRECT_HOST ?? 'localhost'}/redirect`;

/** Thrown for error responses of the login service. The ids identify the request in the log of the service. */
export class OauthError extends Error {
  override readonly name = 'OauthError';

  constructor(
    readonly requestId: string | undefined,
    readonly pageLoadId: string | undefined,
    message: string,
  ) {
    super(message);
  }
}

export interface LoginStart {
  state: string;
  codeChallenge: string;
  codeVerifier: string;
  redirectUrl?: string;
  authCode?: string;
}

export interface TokenResponse extends LoginResponse {
  /** Id of the attendee. */
  id: string;
  roles?: LocalScalars['Roles'];
}

const startLogger = new Logger('oauth2');
const tokenLogger = new Logger('fetchToken');

/**
 * Returns a random string. Bytes beyond the last whole multiple of the alphabet's length are discarded, so that all
 * characters are equally likely.
 */
function getRandomString(length: number, alphabet: string = VERIFIER_ALPHABET): string {
  const usable = 256 - (256 % alphabet.length);
  let text = '';
  while (text.length < length) {
    const bytes = getRandomValues(new Uint8Array(length - text.length));
    for (const byte of bytes) if (byte < usable) text += alphabet[byte % alphabet.length];
  }
  return text;
}

/**
 * Creates the secrets of a login attempt (PKCE). Unlike in the standard, the challenge is the Base64 text of the
 * digest's hexadecimal digits, because the login service checks that.
 */
export async function generateOAuth2Params() {
  const codeVerifier = getRandomString(64);
  const codeChallenge = btoa(await sha256(codeVerifier));
  return { state: getRandomString(16, STATE_ALPHABET), codeVerifier, codeChallenge };
}

/**
 * Starts a login. With both ids of a magic link, the result already has the `authCode`, and the attendee needn't enter
 * anything.
 */
export async function oAuthLogin(
  eventId: string,
  environment: string,
  magicTokenId?: string,
  magicTokenVerificationId?: string,
): Promise<LoginStart> {
  try {
    const { tarnelLoginService, authClientId } = getConfig(environment);
    const { state, codeVerifier, codeChallenge } = await generateOAuth2Params();
    const request = new RequestBuilder()
      .get()
      .url(`${tarnelLoginService.url}/oauth2/authorize-no-redirect`)
      .query('environment', environment)
      .query('redirectUri', AuthenticatedSSORedirectURL)
      .query('codeChallengeMethod', 'S256')
      .query('responseType', 'code')
      .query('codeChallenge', codeChallenge)
      .query('eventId', eventId)
      .query('state', state)
      .query('loginEntityType', 'Attendee')
      .query('clientId', authClientId);
    const complete =
      magicTokenId && magicTokenVerificationId
        ? request
            .query('magicTokenId', magicTokenId)
            .query('magicTokenVerificationId', magicTokenVerificationId)
        : request;
    const { redirectUrl, authCode } = await send<Partial<LoginStart>>(
      complete,
      'Error fetching redirectUrl from the authorization-no-redirect endpoint',
      startLogger,
    );
    return { state, codeChallenge, codeVerifier, redirectUrl, authCode };
  } catch (error) {
    startLogger.error('Error executing oAuthLogin()', error);
    throw error;
  }
}

/** Exchanges an authorization code for the attendee's tokens. */
export async function fetchToken(
  authCode: string,
  codeVerifier: string,
  environment: string,
): Promise<TokenResponse> {
  try {
    const { tarnelLoginService, authClientId: clientId } = getConfig(environment);
    const request = new RequestBuilder()
      .post()
      .url(`${tarnelLoginService.url}/oauth2/token`)
      .json({ authCode, clientId, redirectUrl: AuthenticatedSSORedirectURL, codeVerifier });
    return checkLoginResponse(await send<TokenResponse>(request, 'Error fetching bearer token', tokenLogger));
  } catch (error) {
    tokenLogger.error('Error occured during fetchToken() ', error);
    throw error;
  }
}

async function send<Result>(
  builder: RequestBuilder,
  failureMessage: string,
  logger: Logger,
): Promise<Result> {
  const response = await fetchWithTimeout(builder.build());
  if (response.ok) return response.json();
  logger.error(failureMessage, { status: response.status });
  const header = (name: string) => response.headers.get(name) ?? undefined;
  throw new OauthError(header('HttpLogRequestId'), header('HttpLogPageLoadId'), failureMessage);
}
