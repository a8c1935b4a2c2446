import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import type { EmptyStateFullProps } from '@/components/states/EmptyStateFull';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';

type Props = Omit<EmptyStateFullProps, 'title' | 'subtitle'> & { title: TextKey; subtitle: TextKey };

function StateScreen({ title, subtitle, ...others }: Props) {
  const { translate } = useLocale();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: translate('Profile-Menu-Messages') }}
      title={translate(title)}
      subtitle={translate(subtitle)}
      {...others}
    />
  );
}

export const MessagingErrorScreen = () => (
  <StateScreen
    illustrationKey="message_placeholder"
    title="Messages-GeneralErrorState-Title"
    subtitle="Messages-GeneralErrorState-Body"
    testID="error-messages-empty-state"
  />
);

export const MessagesOfflineScreen = () => (
  <StateScreen
    illustrationKey="venue_map_placeholder"
    title="Messages-Offline-Title"
    subtitle="Messages-Offline-Body"
    testID="messages-offline-state"
  />
);

export function LockedMessagesScreen() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  return (
    <StateScreen
      illustrationKey="locked_placeholder"
      title="Universal-Login-Title"
      subtitle="Messages-LoginPrompt-Body"
      action={{
        label: translate('Universal-Login-Button'),
        onPress: () => NavigationActions.openLogin(environment, eventId, { delayUntilAttendeeData: true }),
      }}
      testID="locked-messages-empty-state"
    />
  );
}
