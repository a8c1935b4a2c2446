/*
 * Shows a snackbar that points to the digital badge, as long as the caller asks for it and it
 * hasn't been dismissed. A dismissal hides it through local state and stores a flag in the user's
 * data with a mutation.
 */
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { UPDATE_USER } from '@/graphql/operations/users';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';

interface Props {
  environment: string;
  eventId: string;
  shouldShowToast: boolean;
}

const logger = new Logger('DigitalBadgeToast');

/** Shows attendees once where they find their badge. */
export function DigitalBadgeToast({ environment, eventId, shouldShowToast }: Props) {
  const { translate } = useLocale();
  const client = useApolloClient();
  // Hides the toast at once, without waiting for the mutation or for a new `shouldShowToast`. If
  // the mutation fails, the toast stays hidden while this component is mounted, and the error is
  // only logged.
  const [isDismissed, setIsDismissed] = useState(false);
  if (!shouldShowToast) return null;

  const dismiss = () => {
    // The snackbar may call `onDismiss` again after it has been hidden.
    if (isDismissed) return;
    setIsDismissed(true);
    const variables = { eventId, user: { isDigitalBadgeToastShowedBefore: true } };
    client
      .mutate({ mutation: UPDATE_USER, variables })
      .catch((error) => logger.error('Could not store the dismissal', error));
  };

  return (
    <Snackbar
      visible={!isDismissed}
      title={translate('Digital-Badge-Toast-Title')}
      duration="medium"
      testID="digital-badge-toast"
      action={{
        label: translate('View-Toast-Label'),
        testID: 'digital-badge-toast-view-button',
        // Only navigates. Hiding the toast and storing the dismissal are left to `onDismiss`.
        onPress: () => NavigationActions.navigateToMeTabDigitalBadge(environment, eventId),
      }}
      onDismiss={dismiss}
    />
  );
}
