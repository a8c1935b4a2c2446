import { AuthenticatedSSORedirectURL, OauthError } from '@/account/oauth';
import { getConfig } from '@/services/settings/configuration';
import { getUrlParams } from '@/services/urls/urlParams';

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // A stray percent sign stands for itself.
    return text;
  }
}

/** Splits before it decodes, so that no value poses as a parameter. Only then it looks into nested addresses. */
export function getUrlParameter(url: string, name: string): string | undefined {
  const value = getUrlParams(url)[name];
  return value === undefined ? getUrlParams(decode(url))[name] : decode(value);
}

/** What the sign-on page has to say to the app. Nothing, if the address is only another page. */
export function parseSignOnResult(url: string, state: string): { code: string } | OauthError | undefined {
  const [baseUrl = ''] = decode(url).split(/[?#]/);
  if (baseUrl.replace(/\/$/, '').toLowerCase() !== AuthenticatedSSORedirectURL.toLowerCase()) return;

  const code = getUrlParameter(url, 'code');
  if (code) {
    // Not every deployment sends the state back.
    if ((getUrlParameter(url, 'state') ?? state) === state) return { code };
    return new OauthError(undefined, undefined, 'The redirect belongs to another login.');
  }
  const requestId = getUrlParameter(url, 'requestId');
  if (!requestId) return;
  const message = 'Error logging in. Attendee may not be registered for this event.';
  return new OauthError(requestId, undefined, message);
}

/** The page on which the login service explains a failed sign-on. */
export function getErrorPageUrl(environment: string, error: unknown): string {
  const { requestId, pageLoadId }: Partial<OauthError> = error instanceof OauthError ? error : {};
  const query = new URLSearchParams({ ...(requestId && { requestId }), ...(pageLoadId && { pageLoadId }) });
  return `${getConfig(environment).attendeeLoginWeb.url}/error?${query}`;
}
