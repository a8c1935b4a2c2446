import { StyleSheet } from 'react-native';
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNetInfo } from '@/services/network';

interface StateProps {
  title: TextKey;
  headerLeftHidden?: boolean;
  testID: string;
}

/** What visitors see of a screen about attendees. */
export function LoginPromptScreen({
  title,
  prompt = 'AttendeeList-LoginPrompt-Body',
  headerLeftHidden,
  testID,
}: StateProps & { prompt?: TextKey }) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: translate(title), headerLeftHidden }}
      illustrationKey="locked_placeholder"
      title={translate('Universal-Login-Title')}
      subtitle={translate(prompt)}
      action={{
        label: translate('AttendeeList-LoginPrompt-Link'),
        onPress: () => NavigationActions.openLogin(environment, eventId),
      }}
      testID={testID}
    />
  );
}

export function OfflineNotice() {
  const { isInternetReachable } = useNetInfo();
  return <OfflineSnackbar visible={!isInternetReachable} style={styles.offline} />;
}

/** Attendees come from the service alone: without it there is nothing to show. */
export function UnavailableScreen({
  title,
  headerLeftHidden,
  onRefresh,
  testID,
}: StateProps & { onRefresh: () => Promise<unknown> }) {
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
      <OfflineNotice />
    </>
  );
}

const styles = StyleSheet.create({ offline: { zIndex: 1000 } });
