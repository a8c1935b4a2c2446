import { fetchWithTimeout, RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import type { Reporter } from './reportFacts';

interface ReporterOptions {
  /** Value of the `Authorization` header, including the scheme. */
  authToken?: string;
  withCookies?: boolean;
  errorLogLimit?: number;
}

const CRAWLERS =
  /Googlebot\/|Googlebot-Mobile|Googlebot-Image|Googlebot-News|Googlebot-Video|AdsBot-Google([^-]|$)|AdsBot-Google-Mobile|Feedfetcher-Google|Mediapartners-Google|Mediapartners \(Googlebot\)|APIs-Google/;

const logger = new Logger('quorvin-analytics-middleware');

export const isBotUserAgent = (navigator?: { userAgent?: string }): boolean =>
  CRAWLERS.test(navigator?.userAgent ?? '');

/**
 * Returns a reporter that posts facts to the URL. Facts are lost if that fails. At most `errorLogLimit` error responses
 * are logged.
 */
export function zoziraAnalyticsReporter(
  url?: string,
  { authToken, withCookies, errorLogLimit = 1 }: ReporterOptions = {},
): Reporter {
  if (!url) {
    logger.warn(
      'The default parameter of url will be removed in 4.0.0.Before updating to quorvin-analytics-middleware >= 4.0.0 set an environment specific URL.',
    );
  }
  let template = new RequestBuilder({
    url: url || '/api/analytics/batchfacts',
    mode: 'cors',
    cache: 'no-cache',
    // On phones, `fetch` sends cookies by default.
    credentials: 'omit',
  }).post();
  if (authToken) template = template.auth(authToken);
  if (withCookies) template = template.withCookies();

  let failures = 0;
  const checkResponse = async (response: Response) => {
    if ([200, 201, 204].includes(response.status) || failures >= errorLogLimit) return;
    failures += 1;
    logger.error('fact api returned a non-200/201/204 return code', response.status, await response.text());
  };
  const countFailure = () => {
    if (failures < errorLogLimit && !isBotUserAgent(globalThis.navigator)) failures += 1;
  };

  return (facts) => {
    fetchWithTimeout(template.json(facts).build()).then(checkResponse).catch(countFailure);
  };
}
