import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';

/** Shown instead of a session's Q&A to users who aren't logged in. */
export function Locked() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: translate('SessionQAScreen-Title') }}
      illustrationKey="locked_placeholder"
      title={translate('SessionQAScreen-LoginPrompt-Title')}
      subtitle={translate('SessionQAScreen-LoginPrompt-Subtitle')}
      action={{
        label: translate('Login-Log-In'),
        onPress: () => NavigationActions.openLogin(environment, eventId),
      }}
      testID="LiveQAt-EmptySet"
    />
  );
}
