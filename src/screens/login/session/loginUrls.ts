import { AuthenticatedSSORedirectURL, OauthError } from '@/account/oauth';
import { getConfig } from '@/services/settings/configuration';
import { getUrlParams } from '@/services/urls/urlParams';

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // Text with an invalid escape sequence, such as `100%`, stays as it is.
    return text;
  }
}

/**
 * Returns the decoded value of a URL parameter. Splits the URL before decoding it, so that a value can't pass for
 * another parameter. If the parameter is missing, looks for it in nested, encoded URLs.
 */
export function getUrlParameter(url: string, name: string): string | undefined {
  const value = getUrlParams(url)[name];
  return value === undefined ? getUrlParams(decode(url))[name] : decode(value);
}

/** Returns the sign-on's result if `url` is its final redirect to the app, or undefined for any other page. */
export function parseSignOnResult(url: string, state: string): { code: string } | OauthError | undefined {
  const [baseUrl = ''] = decode(url).split(/[?#]/);
  if (baseUrl.replace(/\/$/, '').toLowerCase() !== AuthenticatedSSORedirectURL.toLowerCase()) return;

  const code = getUrlParameter(url, 'code');
  if (code) {
    // Not every deployment of the service returns the state.
    if ((getUrlParameter(url, 'state') ?? state) === state) return { code };
    return new OauthError(undefined, undefined, 'The redirect belongs to another login.');
  }
  const requestId = getUrlParameter(url, 'requestId');
  if (!requestId) return;
  const message = 'Error logging in. Attendee may not be registered for this event.';
  return new OauthError(requestId, undefined, message);
}

/** Returns the URL of the login service's page that explains a failed sign-on. */
export function getErrorPageUrl(environment: string, error: unknown): string {
  const { requestId, pageLoadId }: Partial<OauthError> = error instanceof OauthError ? error : {};
  const query = new URLSearchParams({ ...(requestId && { requestId }), ...(pageLoadId && { pageLoadId }) });
  return `${getConfig(environment).attendeeLoginWeb.url}/error?${query}`;
}
