import { track } from '@/account/analytics';
import { type BranchOpenEvent, subscribeToBranch } from '@/platform/network/branchLinks';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { fetchNetworkState } from '@/services/network';
import { type DeepLink, openDeepLink, parseDeepLink } from './deepLinks';
import { waitForNavigation } from './navigationRef';

/** Parts of error messages from Branch that are only logged as warnings. */
const KNOWN_WARNINGS = [
  'Branch API Error: poor network connectivity. Please try again later.',
  'Session initialization already happened',
];

const logger = new Logger('DeepLinkManager');

const withoutQuery = (url: string) => url.replace(/[?#].*/s, '');

/**
 * Sends a fact about the opened link. Anybody with a login link or its ids can log in, so the fact only contains its
 * host.
 */
function trackOpening(link: DeepLink): void {
  const isLogin = link.feature === 'login';
  track({
    id: 'deep_link_opened',
    environment: link.environment,
    event_id: link.eventId,
    entity_id: isLogin ? null : (link.entityId ?? null),
    feature: link.feature,
    version: link.version ?? null,
    guaranteeMatch: link.matchGuaranteed,
    firstLaunch: link.isFirstSession,
    url: isLogin ? (/^\w+:\/\/[^/?#]*/.exec(link.url)?.[0] ?? '') : withoutQuery(link.url),
  });
}

/** Reads an expired link, which Branch passes on as a plain URL. */
function readExpiredLink(url: string): DeepLink | undefined {
  const [, query] = /^http.*\?(.*)$/s.exec(url) ?? [];
  const { feature, ...params } = Object.fromEntries(new URLSearchParams(query));
  if (feature !== undefined) return parseDeepLink({ ...params, '~feature': feature, expired: true });
  logger.warn(`Unhandled universal link: ${withoutQuery(url)}`);
  return undefined;
}

/** Opens links of the Branch service. URLs of screens are left to React Navigation: see `linkingConfig`. */
export class DeepLinkManager {
  private static instance?: DeepLinkManager;
  private unsubscribe?: () => void;

  constructor() {
    if (DeepLinkManager.instance) throw new Error('Use getInstance() to use this singleton');
    DeepLinkManager.instance = this;
  }

  static getInstance(): DeepLinkManager {
    return DeepLinkManager.instance ?? new DeepLinkManager();
  }

  async start(): Promise<void> {
    broadcaster.subscribe(broadcastEvents.APP_INITIALIZED, this.onAppInitialized);
  }

  async stop(): Promise<void> {
    broadcaster.unsubscribe(broadcastEvents.APP_INITIALIZED, this.onAppInitialized);
    this.unsubscribe?.();
    this.unsubscribe = undefined;
  }

  private readonly onAppInitialized = (): void => {
    this.unsubscribe ??= subscribeToBranch((report) => {
      this.onBranchEvent(report).catch((failure: unknown) => {
        logger.error(`Could not follow a link: ${toError(failure).message}`);
      });
    });
  };

  async onBranchEvent({ error, params }: BranchOpenEvent): Promise<void> {
    const { isConnected } = await fetchNetworkState();
    if (error) {
      if (KNOWN_WARNINGS.some((warning) => error.includes(warning)))
        logger.warn(`Warning from Branch: ${error}`);
      else logger.error(`Error from Branch: ${error}`);
      return;
    }

    const plainUrl = params?.['+non_branch_link'];
    let link: DeepLink | undefined;
    if (params?.['+clicked_branch_link']) {
      link = parseDeepLink(params);
      trackOpening(link);
    } else if (plainUrl && typeof plainUrl === 'string') link = readExpiredLink(plainUrl);
    if (!link) return;

    await waitForNavigation();
    openDeepLink(link, !isConnected);
  }
}
