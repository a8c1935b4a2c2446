import { useEventContext } from '@/database/eventContext';
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { buildConfig } from '@/services/settings/configuration';
import { track } from './track';

type OpenUrl = (url: string, title: string) => void;

let openUrlInWebView: OpenUrl | undefined;

/** Navigation stands above this layer and hands in how to show a page inside the app. */
export function setWebViewOpener(open: OpenUrl): void {
  openUrlInWebView = open;
}

/** Answers what to do on a tap on a link that leads out of the event: report it, then show the page. */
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

/** Answers what to do on a tap on the maker's logo. */
export function useZoziraWebview(): () => void {
  const { HOME_PAGE_URL = '' } = buildConfig;
  return useExternalLinkTapped(HOME_PAGE_URL, HOME_PAGE_URL, {
    eventName: 'zozira_logo_footer_link_tapped',
    entityId: 'ZoziraLogoFooter',
  });
}
