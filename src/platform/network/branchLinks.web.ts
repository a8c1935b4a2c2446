import type { BranchOpenEvent } from './branchLinks';

const LINK_PATH = '/link';

/**
 * The service has no part in a browser. There, one of its links is the app's address "/link" with the link's
 * parameters as the query: "/link?~feature=openEvent&environment=production&eventId=…".
 */
export function subscribeToBranch(onOpenComplete: (report: BranchOpenEvent) => void): () => void {
  // The address that the page was loaded with: the address bar shows the first screen's by now.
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
