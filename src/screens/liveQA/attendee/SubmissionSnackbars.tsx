import { Snackbar } from '@/components/snackbar/Snackbar';
import { useLocale } from '@/localization/localeContext';
import { attendeeTestIds } from './testIds';

/** That of a snackbar with two lines, and a gap. */
const SNACKBAR_ROOM = 80;

interface Props {
  isAutoModerated: boolean;
  /** Given when the question could not be sent. */
  onRetry?: () => void;
  onDismiss: () => void;
  verticalOffset: number;
}

/** Tell what has become of the question that the user has sent. */
export function SubmissionSnackbars({ isAutoModerated, onRetry, ...others }: Props) {
  const snackbar = { ...others, visible: true };
  const { translate } = useLocale();
  if (!onRetry) {
    const title = translate(
      isAutoModerated
        ? 'SessionQAScreen-Question-Submitted-Attendee-AutoApprove-On-Message'
        : 'SessionQAScreen-Question-Submitted-Attendee-AutoApprove-Off-Message',
    );
    return (
      <Snackbar
        {...snackbar}
        icon="select_medium"
        title={title}
        testID={attendeeTestIds.SUBMITTED_SNACKBAR}
      />
    );
  }

  const action = { label: translate('SessionQAScreen-Try-Again'), onPress: onRetry };
  return (
    <>
      <Snackbar
        {...snackbar}
        title={translate('SessionQAScreen-Question-Failed-Message')}
        action={action}
        testID={attendeeTestIds.SUBMITTED_SNACKBAR}
      />
      <Snackbar
        {...snackbar}
        title={translate('Generic-ErrorAlert-Body')}
        action={action}
        verticalOffset={snackbar.verticalOffset + SNACKBAR_ROOM}
        testID={attendeeTestIds.CREATE_ERROR_SNACKBAR}
      />
    </>
  );
}
