import { useNavigation } from '@react-navigation/native';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { GoVisiblePrompt } from './GoVisiblePrompt';

export const GoVisibleToMessage = ({ onVisible }: { onVisible?: () => void }) => (
  <GoVisiblePrompt
    origin="MessageVisibilityScreen"
    title="Message-Visibility-Title"
    notice="Message-Visibility-Notice"
    button="Message-Visibility-Button"
    refusal="Error opening messages"
    onVisible={onVisible}
    testID="message"
  />
);

/** Asks a hidden user to become visible, and then opens the conversation or the list of messages. */
export function MessageVisibilityScreen() {
  const { attendee, attendeeIsVisible } = useNavigationParams('MessageVisibility');
  const navigation = useNavigation();
  const { eventId } = useEventContext();

  function goOn(): void {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (attendee) NavigationActions.openMessage(eventId, { attendee, attendeeIsVisible });
    else NavigationActions.openMessages();
  }

  return <GoVisibleToMessage onVisible={goOn} />;
}
