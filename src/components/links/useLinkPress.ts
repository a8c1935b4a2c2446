import { useLocale } from '@/localization/LocaleContext';
import { showAlert } from '@/platform/views/alert';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('useLinkPress');

/** Returns a function that runs the action of a pressed link, and shows an alert if the action fails. */
export function useLinkPress(): (open: () => unknown) => Promise<void> {
  const { translate } = useLocale();
  return async (open) => {
    try {
      await open();
    } catch (error) {
      logger.warn('Could not open a link', error);
      showAlert(translate('Generic-Web-Error-Header'), translate('Generic-Web-Error-Body'));
    }
  };
}
