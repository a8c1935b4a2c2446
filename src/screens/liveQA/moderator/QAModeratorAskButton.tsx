import { track } from '@/account/analytics';
import { useNavigation } from '@/components/navigationHooks';
import { FocusAwareSnackbar } from '@/components/snackbar/FocusAwareSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import { AskButton } from '../asking/AskButton';
import { showAskQuestionModal } from '../asking/showAskQuestionModal';
import type { LiveQAQueries } from '../withLiveQAQueries';
import { useModeration } from './tabs/QAContext';
import { moderatorTestIds } from './testIds';

/**
 * The button for moderators to ask their own questions, with a snackbar that tells whether the question was submitted.
 */
export function QAModeratorAskButton({
  session,
  user,
  asking,
}: Pick<LiveQAQueries, 'session' | 'user' | 'asking'>) {
  const { eventId, sessionId, isOnline, hasReachedLimitation, redraw } = useModeration();
  const { translate } = useLocale();
  const navigation = useNavigation();

  function openModal() {
    track({ id: 'add_question_tap', session_id: sessionId }, eventId);
    showAskQuestionModal(navigation, {
      sessionId,
      preferences: asking.preferences,
      profile: user.profile,
      unsent: asking.failedInput,
      onSubmit(input, close) {
        close();
        asking.ask(input).then(redraw);
      },
      onCancel(input) {
        asking.saveCancelled(input);
        track({ id: 'add_question_cancel', session_id: sessionId }, eventId);
      },
    });
  }

  const outcome = asking.failedInput
    ? {
        title: translate('SessionQAScreen-Question-Failed-Message'),
        action: { label: translate('SessionQAScreen-Try-Again'), onPress: () => asking.retry().then(redraw) },
      }
    : {
        title: translate('SessionQAScreen-Question-Submitted-Moderator-Message'),
        icon: 'select_medium' as const,
      };

  return (
    <>
      <FocusAwareSnackbar
        {...outcome}
        visible={asking.isOutcomeShown}
        verticalOffset={64}
        onDismiss={asking.dismissOutcome}
        testID={moderatorTestIds.SUBMITTED}
      />
      {isOnline && session.settings?.qaEnabled !== false && (
        <AskButton
          disabled={hasReachedLimitation}
          loading={asking.isSending}
          onPress={openModal}
          testID={moderatorTestIds.ASK}
        />
      )}
    </>
  );
}
