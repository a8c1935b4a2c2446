import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useIsOffline } from '@/services/network';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { Snackbar, type SnackbarProps } from './Snackbar';

/** Enough for a text of two lines, as in German. */
const SPACER_HEIGHT = 140;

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

/**
 * Stands at a page's end, or the snackbar would cover the last row for as long as the phone is offline. Once there it
 * stays, or the rows would slide away under a finger whenever the network returns.
 */
export function OfflineSnackbarSpacer() {
  const isOffline = useIsOffline();
  const [wasOffline, setWasOffline] = useState(isOffline);
  if (isOffline && !wasOffline) setWasOffline(true);
  return wasOffline && <View style={{ height: scaleWithFontSize(SPACER_HEIGHT, 2) }} />;
}

/** For forms, whose scroll view places it above the keyboard. */
export const AlwaysVisibleOfflineSnackbar = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <OfflineSnackbar visible style={style} />
);
