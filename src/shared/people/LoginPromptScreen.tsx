/*
 * Fills a whole screen with a placeholder and a single button that leads to the login. Callers
 * pass text keys instead of finished texts, which are translated on each render, so a caller that
 * passes only a title and a test ID gets the attendee list's prompt and link.
 */
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';

interface Props {
  title: TextKey;
  illustrationKey?: string;
  prompt?: TextKey;
  link?: TextKey;
  headerLeftHidden?: boolean;
  testID: string;
}

/** Shown to anonymous users in place of a screen about attendees. */
export function LoginPromptScreen({
  title,
  illustrationKey = 'locked_placeholder',
  prompt = 'AttendeeList-LoginPrompt-Body',
  link = 'AttendeeList-LoginPrompt-Link',
  headerLeftHidden,
  testID,
}: Props) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: translate(title), headerLeftHidden }}
      illustrationKey={illustrationKey}
      title={translate('Universal-Login-Title')}
      subtitle={translate(prompt)}
      action={{
        label: translate(link),
        // The context supplies both arguments, so the login belongs to the event that is open.
        onPress: () => NavigationActions.openLogin(environment, eventId),
      }}
      testID={testID}
    />
  );
}
