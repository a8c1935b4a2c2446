import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useIsOffline } from '@/services/network';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { Snackbar, type SnackbarProps } from './Snackbar';

/** In points. Enough for a snackbar with a text of two lines, as in German. */
const SPACER_HEIGHT = 140;

type Props = Pick<SnackbarProps, 'visible'> & Partial<SnackbarProps>;

/** A snackbar that says that the phone is offline. It stays until `visible` is false. */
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
 * Space at the end of a page, since the offline snackbar would otherwise cover the last row. When the phone is back
 * online, the space stays: the rows would otherwise move while the user presses them.
 */
export function OfflineSnackbarSpacer() {
  const isOffline = useIsOffline();
  const [wasOffline, setWasOffline] = useState(isOffline);
  if (isOffline && !wasOffline) setWasOffline(true);
  return wasOffline && <View style={{ height: scaleWithFontSize(SPACER_HEIGHT, 2) }} />;
}

/** The offline snackbar for forms. `KeyboardAwareScrollView` passes the `style` that places it above the keyboard. */
export const AlwaysVisibleOfflineSnackbar = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <OfflineSnackbar visible style={style} />
);
