import { useEventContext } from '@/database/eventContext';
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { buildConfig } from '@/services/settings/configuration';
import { track } from './track';

type OpenUrl = (url: string, title: string) => void;

let openUrlInWebView: OpenUrl | undefined;

/**
 * Registers the function that opens a web page inside the app, which this layer can't import from the navigation layer
 * above.
 */
export function setWebViewOpener(open: OpenUrl): void {
  openUrlInWebView = open;
}

/** Returns the handler for taps on an external link. It reports the tap, then opens the page inside the app. */
export function useExternalLinkTapped(
  url: string,
  title: string | null | undefined,
  {
    eventName,
    entityId,
  }: { eventName: 'zozira_logo_footer_link_tapped' | 'ccpa_link_tapped'; entityId: string },
): () => void {
  const { eventId } = useEventContext();
  return () => {
    track({ id: eventName, entity_id: entityId, url, activity_id: randomUUID() }, eventId);
    if (!openUrlInWebView) throw new Error('setWebViewOpener() has to be called first');
    openUrlInWebView(url, title || url);
  };
}

/** Returns the handler for taps on the Zozira logo. */
export function useZoziraWebview(): () => void {
  const { HOME_PAGE_URL = '' } = buildConfig;
  return useExternalLinkTapped(HOME_PAGE_URL, HOME_PAGE_URL, {
    eventName: 'zozira_logo_footer_link_tapped',
    entityId: 'ZoziraLogoFooter',
  });
}
