import { useNavigation } from '@react-navigation/native';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { GoVisiblePrompt } from '../GoVisiblePrompt';
import { withDiscussionsAccess } from './withDiscussionsAccess';

export const GoVisibleToDiscuss = ({ onVisible }: { onVisible?: () => void }) => (
  <GoVisiblePrompt
    origin="DiscussionsVisibilityScreen"
    title="Discussions-JoinScreen-Visibility-Title"
    notice="Discussions-JoinScreen-VisibilityNotice"
    button="Discussions-JoinScreen-Join-Button"
    refusal="Error joining discussions"
    onVisible={onVisible}
    testID="discussions"
  />
);

function DiscussionsVisibility() {
  const { discussionId, factOrigin } = useNavigationParams('DiscussionsVisibility');
  const navigation = useNavigation();
  const { eventId } = useEventContext();
  const title = useLocale().translate('Discussions-Screen-Main-Title');

  function goOn(): void {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (discussionId) NavigationActions.openDiscussionsDetails(eventId, title, discussionId, factOrigin);
    else NavigationActions.openDiscussions(eventId);
  }

  return <GoVisibleToDiscuss onVisible={goOn} />;
}

/** Asks a hidden user to become visible, and then opens the discussion. */
export const DiscussionsVisibilityScreen = withDiscussionsAccess(DiscussionsVisibility);
