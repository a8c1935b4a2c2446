import { useCallback, useMemo } from 'react';
import { ConfirmationModal, type ConfirmationModalProps } from '@/components/modals/ConfirmationModal';
import { useNavigationRef } from '@/components/navigationAccessors';
import { useLocale } from '@/localization/localeContext';

export type AlertProps = Pick<
  ConfirmationModalProps,
  'headerText' | 'bodyText' | 'options' | 'onOptionSelected'
>;

/** Asks and tells people things over the current screen, and over the tab bar if need be. */
export function useShowAlert({ withTabBar = true } = {}) {
  const navigation = useNavigationRef();
  const { translate } = useLocale();

  const showAlert = useCallback(
    ({ headerText, bodyText, options, onOptionSelected }: AlertProps) => {
      const route = withTabBar ? 'FadeInContent' : 'FadeInContentWithoutTabBar';
      const modalContent = <ConfirmationModal {...{ headerText, bodyText, options, onOptionSelected }} />;
      navigation.current.navigate(route, { modalContent });
    },
    [navigation, withTabBar],
  );

  return useMemo(() => {
    const dismissAlert = () => navigation.current.goBack();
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
  }, [navigation, showAlert, translate]);
}
