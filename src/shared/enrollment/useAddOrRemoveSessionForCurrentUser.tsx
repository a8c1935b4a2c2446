import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { useShowAlert } from '../alerts/useShowAlert';
import { changeEnrollment, type EnrollmentContext, type EnrollmentOptions } from './changeEnrollment';
import { EnrollmentSnackbar } from './EnrollmentSnackbar';
import type { EnrollmentAction } from './enrollment';
import { showAlertWithOptions } from './enrollmentAlerts';

const snackBar = <EnrollmentSnackbar />;

/**
 * Returns the function with which all screens add sessions to the attendee's schedule and remove them, and the
 * `snackBar` that the screen has to render. Both stay the same objects between renders, so memoized rows don't render
 * again.
 */
export function useAddOrRemoveSessionForCurrentUser(options: EnrollmentOptions) {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { locale, translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert();

  const context: EnrollmentContext = {
    ...options,
    client,
    environment,
    eventId,
    locale,
    translate,
    show: (alert) => showAlertWithOptions(showAlert, dismissAlert, alert),
  };
  const latest = useRef(context);
  latest.current = context;

  const addOrRemoveSessionForCurrentUser = useCallback<EnrollmentAction>(
    (session, idsToCancel = []) => changeEnrollment(latest.current, session, idsToCancel),
    [],
  );
  return { addOrRemoveSessionForCurrentUser, snackBar };
}
