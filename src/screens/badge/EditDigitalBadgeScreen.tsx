/*
 * Connects the badge form to the mutation that stores its details and to a draft that keeps
 * unsaved input. Each change goes into the draft. Cancelling and a successful save both delete it,
 * while leaving the screen in another way keeps it for the next visit.
 */
import { useApolloClient } from '@apollo/client/react';
import { useGoBack } from '@/components/headers/useGoBack';
import { ApolloErrorScreen } from '@/components/screen/stateScreens';
import { UPDATE_ATTENDEE_DIGITAL_BADGE_INFO } from '@/graphql/operations/attendees';
import { useLocale } from '@/localization/LocaleContext';
import type { RouteParams } from '@/navigation/routeParams';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';
import { useDraft } from '@/shared/drafts/useDraft';
import { EditDigitalBadgeScreenView } from './EditDigitalBadgeScreenView';
import type { BadgeDetails } from './qrPayload';

const logger = new Logger('EditDigitalBadgeScreen');

/**
 * Rendered only when an attendee was passed, so its id can be read without a check.
 */
function Editor({ attendee }: RouteParams['EditDigitalBadge']) {
  const client = useApolloClient();
  const goBack = useGoBack();
  const showFailure = useFailureAlert({ withTabBar: false });
  const draft = useDraft<BadgeDetails>('badge');

  function close(): void {
    draft.delete();
    goBack();
  }

  async function save({ firstName, lastName, title, company }: BadgeDetails): Promise<void> {
    // The form omits emptied fields, so a missing value has to be sent as empty text. Otherwise
    // clearing the company would not reach the mutation as a change.
    const variables = {
      attendeeId: attendee.id,
      firstName: firstName ?? '',
      lastName: lastName ?? '',
      title: title ?? '',
      company: company ?? '',
    };
    try {
      await client.mutate({ mutation: UPDATE_ATTENDEE_DIGITAL_BADGE_INFO, variables });
      // Runs only after the mutation has succeeded. On failure the editor stays open with its
      // draft, so the user can try again without typing anything twice.
      close();
    } catch (error) {
      logger.error('error editing attendee digital badge info', error);
      showFailure();
    }
  }

  return (
    <EditDigitalBadgeScreenView
      details={attendee}
      draft={draft.read()}
      onChange={draft.save}
      onSave={save}
      onClose={close}
    />
  );
}

/** Edits the details on the attendee's badge. The changes are saved only on this phone. */
export function EditDigitalBadgeScreen() {
  const { attendee } = useNavigationParams('EditDigitalBadge');
  const { translate } = useLocale();
  // A link to this screen contains no badge.
  if (!attendee)
    return <ApolloErrorScreen headerProps={{ title: translate('Digital-Badge-Screen-Title') }} />;
  return <Editor attendee={attendee} />;
}
