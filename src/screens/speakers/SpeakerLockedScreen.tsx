/*
 * Asks visitors to log in, in place of both the speaker list and a speaker's page, which pass it
 * to `withAccessCheck`. It takes no props and finds the event through the context, and its title
 * is that of the list in either case.
 */
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';

export function SpeakerLockedScreen() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const backToHomeScreen = useBackToHomeScreen();
  const logIn = () => NavigationActions.openLogin(environment, eventId);
  return (
    <ApolloEmptyScreen
      testID="speakerlist-empty-state"
      headerProps={{ title: translate('SpeakerList-Title'), headerLeft: backToHomeScreen }}
      illustrationKey="locked_placeholder"
      subtitle={translate('SpeakerList-LoginPrompt-Body')}
      action={{ label: translate('SpeakerList-LoginPrompt-Link'), onPress: logIn }}
    />
  );
}
