import { StyleSheet } from 'react-native';
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { useNetInfo } from '@/services/network';

interface Props {
  title: TextKey;
  headerLeftHidden?: boolean;
  onRefresh: () => Promise<unknown>;
  testID: string;
}

export function AttendeesOfflineNotice() {
  const { isInternetReachable } = useNetInfo();
  return <OfflineSnackbar visible={!isInternetReachable} style={styles.offline} />;
}

/** Shown if attendees can't be loaded, since they aren't stored on the phone. */
export function AttendeesUnavailableScreen({ title, headerLeftHidden, onRefresh, testID }: Props) {
  const { translate } = useLocale();
  return (
    <>
      <ApolloEmptyScreen
        headerProps={{ title: translate(title), headerLeftHidden }}
        illustrationKey="attendee_placeholder"
        title={translate('Universal-Error-Header')}
        subtitle={translate('AttendeeDetail-Offline-Body')}
        onRefresh={onRefresh}
        testID={testID}
      />
      <AttendeesOfflineNotice />
    </>
  );
}

const styles = StyleSheet.create({ offline: { zIndex: 1000 } });
