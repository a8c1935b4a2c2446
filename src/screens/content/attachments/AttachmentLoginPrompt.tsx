/*
 * Provides the title shared by the attachment screens and the prompt they show in place of their
 * content when a login is needed. The prompt's button opens the login for the current environment
 * and event.
 */
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { contentTestIds } from '../testIds';

/**
 * Reads the owner's type from the navigation parameters of either attachment route. Sessions,
 * speakers and links without a type all get the general title; only exhibitors have their own.
 */
export function useAttachmentsTitle(): string {
  const { entityType } = useNavigationParams('Attachments', 'DocumentViewer');
  return useLocale().translate(entityType === 'exhibitor' ? 'Files-ScreenTitle' : 'Attachments-ScreenTitle');
}

export function AttachmentLoginPrompt() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const attachmentsTitle = useAttachmentsTitle();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: attachmentsTitle }}
      illustrationKey="documents"
      title={translate('Universal-Login-Title')}
      subtitle={translate('Attachments-LoginPrompt-Body')}
      action={{
        label: translate('AttendeeList-LoginPrompt-Link'),
        onPress: () => NavigationActions.openLogin(environment, eventId),
      }}
      testID={contentTestIds.ATTACHMENT_LOGIN_PROMPT}
    />
  );
}
