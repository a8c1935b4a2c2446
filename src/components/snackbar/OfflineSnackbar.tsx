import type { StyleProp, ViewStyle } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { Snackbar, type SnackbarProps } from './Snackbar';

type Props = Pick<SnackbarProps, 'visible'> & Partial<SnackbarProps>;

/** Says that the phone is offline, for as long as it is. */
export function OfflineSnackbar(props: Props) {
  const { translate } = useLocale();
  return (
    <Snackbar
      icon="offline_medium"
      title={translate('Generic-OfflineAlert-Header')}
      body={translate('Generic-OfflineAlert-Body')}
      duration="infinite"
      testID="offline-snackbar"
      {...props}
    />
  );
}

/** For forms, whose scroll view places it above the keyboard. */
export const AlwaysVisibleOfflineSnackbar = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <OfflineSnackbar visible style={style} />
);
