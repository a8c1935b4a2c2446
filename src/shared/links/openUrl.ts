import { openLink } from '@/components/links/openLink';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('SocialIcons');

/** Opens the URL outside the app. A failure is only logged. */
export async function openUrl(url: string): Promise<void> {
  try {
    await openLink(url);
  } catch (error) {
    logger.error('Error opening URL', error);
  }
}
