import { useApolloClient } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';
import { fetchLogged } from '@/shared/refetch/fetchLogged';
import { useExitEvent } from '@/shared/useExitEvent';
import { useShowAlert } from '@/shared/useShowAlert';
import { useUserInfo } from '@/shared/useUserInfo';
import type { AppTheme } from '@/theme';
import { logOut } from './logOut';
import { profileTestIds } from './testIds';

const logger = new Logger('MeScreen');

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.base },
    name: { ...text.h3, color: colors.fontBase },
  });

function ExitEventButton() {
  const { translate } = useLocale();
  const { exitEvent } = useExitEvent();
  return (
    <TextButton
      label={translate('Profile-Menu-Settings-ExitEvent')}
      onPress={exitEvent}
      style={styles.exit}
      testID="meTab-settings-exitEvent"
    />
  );
}

/** Who uses the event on this phone. */
export function MeScreen() {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const themed = useThemedStyles(themedStyles);
  const { showErrorAlert } = useShowAlert();
  const { attendeeId, profile, error, refetch } = useUserInfo();
  const [isLeaving, setIsLeaving] = useState(false);

  // The service that knows the name may have failed when the login asked it.
  const isNameless = Boolean(attendeeId) && !profile.id;
  useFocusEffect(
    useCallback(() => {
      if (isNameless) fetchLogged(refetch);
    }, [isNameless, refetch]),
  );

  if (!attendeeId) {
    return (
      <SafeAreaView style={themed.screen}>
        <EmptyStateFull
          title={translate('Universal-Login-Title')}
          subtitle={translate('Universal-Login-Instructional')}
          action={{
            label: translate('Universal-Login-Button'),
            onPress: () => NavigationActions.openLogin(environment, eventId),
          }}
          testID={profileTestIds.ME_SCREEN_LOGIN_BUTTON}
        />
        <ExitEventButton />
      </SafeAreaView>
    );
  }

  const leave = async () => {
    setIsLeaving(true);
    try {
      await logOut(client, { environment, eventId, attendeeId });
    } catch (error) {
      logger.error('Could not log out', error);
      showErrorAlert({
        headerText: translate('Generic-ErrorAlert-Header'),
        bodyText: translate('Generic-ErrorAlert-Body'),
      });
    }
    setIsLeaving(false);
  };

  return (
    <SafeAreaView style={themed.screen}>
      <View style={styles.content}>
        {isNameless && error ? (
          <EmptyStateFull
            title={translate('Generic-ErrorAlert-Header')}
            subtitle={translate('Generic-ErrorAlert-Body')}
            action={{ label: translate('Universal-Error-Retry'), onPress: () => fetchLogged(refetch) }}
          />
        ) : (
          <Text role="heading" style={themed.name}>
            {translate('Universal-FullName', { firstName: profile.firstName, lastName: profile.lastName })}
          </Text>
        )}
        <ContainedButton
          label={translate('MeScreen-Menu-Settings-LogOut')}
          testID={profileTestIds.ME_SCREEN_LOGOUT_BUTTON}
          loading={isLeaving}
          onPress={leave}
        />
      </View>
      <ExitEventButton />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24, gap: 24 },
  exit: { alignSelf: 'center', marginTop: 'auto', marginBottom: 24 },
});
