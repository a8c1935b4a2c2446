import { openURL } from 'expo-linking';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import type { UpdateInformation } from '../startup/versionCheck';
import { FullScreenConfirmation } from './FullScreenConfirmation';

interface Props {
  appUpdateInfo: UpdateInformation;
  dismiss: () => void;
}

const logger = new Logger('appUpdateModal');

/** Asks the user to update the app. Only a suggested update can be dismissed. */
export function UpdateModal({ appUpdateInfo: { updateType, storeUrl }, dismiss }: Props) {
  const { translate } = useLocale();
  const isRequired = updateType === 'REQUIRE_UPDATE';

  const dismissal = {
    label: translate('UpdateAppModal-Button-Dismiss'),
    testID: 'confirmation-modal-dismiss',
    onPress: dismiss,
  };
  const openStore = (url: string) => ({
    label: translate('UpdateAppModal-Button-Update'),
    testID: 'confirmation-modal-update',
    onPress: () => {
      openURL(url).catch((error) => logger.error('Cannot open app store link', error));
    },
  });

  if (!storeUrl) logger.error(`There is no store URL for "${updateType}"`);
  return (
    <FullScreenConfirmation
      headerText={translate(
        isRequired ? 'UpdateAppModal-RequiredUpdate-Header' : 'UpdateAppModal-SuggestedUpdate-header',
      )}
      bodyText={translate(
        isRequired ? 'UpdateAppModal-RequiredUpdate-body' : 'UpdateAppModal-SuggestedUpdate-body',
      )}
      options={[...(isRequired ? [] : [dismissal]), ...(storeUrl ? [openStore(storeUrl)] : [])]}
    />
  );
}
