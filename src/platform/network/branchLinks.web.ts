import type { BranchOpenEvent } from './branchLinks';

const LINK_PATH = '/link';

/**
 * Replaces Branch in browsers, where it is not available. There, a Branch link is the app's path "/link" with the
 * link's parameters as the query: "/link?~feature=openEvent&environment=production&eventId=…".
 */
export function subscribeToBranch(onOpenComplete: (report: BranchOpenEvent) => void): () => void {
  // The URL with which the page was loaded. `window.location` already has the URL of the first screen.
  const [navigation] = performance.getEntriesByType('navigation');
  const url = navigation && new URL(navigation.name);
  if (url?.pathname === LINK_PATH) {
    const click = {
      '+clicked_branch_link': true,
      '+match_guaranteed': true,
      '~referring_link': url.href,
    };
    onOpenComplete({ params: { ...click, ...Object.fromEntries(url.searchParams) } });
  }
  return () => undefined;
}

export const openBranchLink = (url: string): void => window.location.assign(url);
