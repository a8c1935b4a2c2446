import { useContext, useMemo } from 'react';
import { ConfirmationModal, type ConfirmationModalProps } from '@/components/modals/ConfirmationModal';
import { useLocale } from '@/localization/LocaleContext';
import { type Alert, closeDialog, EventOpenContext, queueAlert } from './alertQueue';

export type AlertProps = Pick<
  ConfirmationModalProps,
  'headerText' | 'bodyText' | 'options' | 'onOptionSelected'
> &
  Pick<Alert, 'isAboutPage'>;

/**
 * Returns functions that open and close alerts over the current screen. With `withTabBar: false`, the tab bar is hidden
 * meanwhile.
 */
export function useShowAlert({ withTabBar = true } = {}) {
  const isEventOpen = useContext(EventOpenContext);
  const { translate } = useLocale();

  return useMemo(() => {
    const dismissAlert = closeDialog;
    const showAlert = ({ headerText, bodyText, options, onOptionSelected, isAboutPage }: AlertProps) => {
      // Requests that fail together may have the same message, and the key makes it appear only once. An alert with a
      // choice gets no key, since it concerns only one of them.
      const key = options.length === 1 ? `${headerText} ${bodyText}` : undefined;
      queueAlert({
        route: withTabBar ? 'FadeInContent' : 'FadeInContentWithoutTabBar',
        modalContent: (
          <ConfirmationModal key={key} {...{ headerText, bodyText, options, onOptionSelected }} />
        ),
        isAboutPage,
        isEventOpen,
      });
    };
    const showErrorAlert = ({
      options = [{ label: translate('Generic-OK') }],
      onOptionSelected = dismissAlert,
      ...texts
    }: Partial<AlertProps>) => showAlert({ options, onOptionSelected, ...texts });
    const showOfflineAlert = ({
      headerText = translate('Generic-OfflineAlert-Header'),
      bodyText = translate('Generic-OfflineAlert-Body'),
      ...others
    }: Partial<AlertProps> = {}) => showErrorAlert({ headerText, bodyText, ...others });
    return { showAlert, showErrorAlert, showOfflineAlert, dismissAlert };
  }, [isEventOpen, withTabBar, translate]);
}
