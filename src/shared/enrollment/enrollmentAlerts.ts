/*
 * Builds the content of enrollment alerts and passes it to the caller's `showAlert`. Labels and
 * handlers are parallel arrays, so a change to one needs the same change to the other. An answer
 * first dismisses the alert and then, after a delay, runs the handler at its position.
 */
import type { Translate } from '@/localization/translate';
import { DIALOG_CLOSE_DURATION_MS } from '../alerts/runAfterDialogCloses';
import type { AlertProps } from '../alerts/useShowAlert';

export interface AlertTexts {
  headerText: string;
  bodyText: string;
}

export interface EnrollmentAlert extends AlertTexts {
  options: { label: string; testID?: string }[];
  /** The handler of each option, at the same index. The first option only closes the alert. */
  actionHandlers: ((() => void) | undefined)[];
}

export function showAlertWithOptions(
  showAlert: (alert: AlertProps) => void,
  dismissAlert: () => void,
  { actionHandlers, ...alert }: EnrollmentAlert,
): void {
  // Only the first answer counts. A second press while the dialog is closing would otherwise
  // schedule the handler again.
  let isAnswered = false;
  showAlert({
    ...alert,
    isAboutPage: alert.options.length > 1,
    onOptionSelected(position) {
      if (isAnswered) return;
      isAnswered = true;
      dismissAlert();
      const handler = position > 0 && actionHandlers[position];
      // The handler may open another alert or screen, so it waits until this dialog has had time
      // to close.
      if (handler) setTimeout(handler, DIALOG_CLOSE_DURATION_MS);
    },
  });
}

export const removeSessionAlertHandler = (
  translate: Translate,
  warning: AlertTexts,
  remove: () => void,
): EnrollmentAlert => ({
  ...warning,
  options: [
    { label: translate('SessionEnrolment-Errors-Cancel') },
    { label: translate('SessionEnrolment-Generic-Remove-Button') },
  ],
  actionHandlers: [undefined, remove],
});

/** Creates an alert that offers only "OK". */
export const createInfoAlert = (translate: Translate, texts: AlertTexts): EnrollmentAlert => ({
  ...texts,
  options: [{ label: translate('Generic-OK'), testID: 'session-enrolment-alert-generic-ok-button' }],
  actionHandlers: [],
});

export const getGenericError = (translate: Translate): EnrollmentAlert =>
  createInfoAlert(translate, {
    headerText: translate('SessionEnrolment-Errors-GenericError-Header'),
    bodyText: translate('SessionEnrolment-Errors-GenericError-Body'),
  });
