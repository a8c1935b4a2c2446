import { openLink } from '@/components/links/openLink';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('SocialIcons');

/** Opens the address outside the app, if the phone can. */
export async function openUrl(url: string): Promise<void> {
  try {
    await openLink(url);
  } catch (error) {
    logger.error('Error opening URL', error);
  }
}
