import { useContext, useMemo } from 'react';
import { ConfirmationModal, type ConfirmationModalProps } from '@/components/modals/ConfirmationModal';
import { useLocale } from '@/localization/LocaleContext';
import { closeDialog, EventOpenContext, queueAlert } from './alertQueue';

export type AlertProps = Pick<
  ConfirmationModalProps,
  'headerText' | 'bodyText' | 'options' | 'onOptionSelected'
>;

/** Asks and tells people things over the current screen, and over the tab bar if need be. */
export function useShowAlert({ withTabBar = true } = {}) {
  const isEventOpen = useContext(EventOpenContext);
  const { translate } = useLocale();

  return useMemo(() => {
    const dismissAlert = closeDialog;
    const showAlert = ({ headerText, bodyText, options, onOptionSelected }: AlertProps) => {
      // Several things that fail together may have the same to say. What offers a choice is about one of them.
      const key = options.length === 1 ? `${headerText} ${bodyText}` : undefined;
      queueAlert({
        route: withTabBar ? 'FadeInContent' : 'FadeInContentWithoutTabBar',
        modalContent: (
          <ConfirmationModal key={key} {...{ headerText, bodyText, options, onOptionSelected }} />
        ),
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
