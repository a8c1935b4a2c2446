import { openLink } from '@/components/links/openLink';
import { useExternalWebview } from '@/components/links/useExternalWebview';
import { Logger } from '@/services/logging/logger';
import { isAppInLivePreview } from '@/services/settings/configuration';
import type { SocialLink } from '../people/formatPerson';

const logger = new Logger('useOpenSocialLinks');

/** Returns a function that opens one of a person's links, by its index. It does nothing in an organiser's preview. */
export function useOpenSocialLink(links: readonly SocialLink[]) {
  const openWebPage = useExternalWebview();

  return async (type: SocialLink['type'], position: number): Promise<void> => {
    if (isAppInLivePreview()) return;
    const link = links[position];
    if (!link?.url) {
      logger.warn('Social Icon onPress error: null url', links);
      return;
    }
    try {
      await (type === 'email' || type === 'phone' ? openLink(link.url) : openWebPage(link.url));
    } catch (error) {
      logger.error(`Failed to open url ${link.url}`, error);
      link.onError?.(error);
      return;
    }
    link.onSuccess?.();
  };
}
