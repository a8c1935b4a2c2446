import { useApolloClient } from '@apollo/client/react';
import { track } from '@/account/analytics';
import { getAskerName } from '@/components/questionCards/question';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { SET_QUESTION_ANSWER } from '@/graphql/operations/liveQA';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useDraft } from '@/shared/drafts/useDraft';
import { WRITE_ANSWER_ACTION_TYPE } from '@/shared/liveQA/constants';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { useSaveAndLeave } from '@/shared/useSaveAndLeave';
import { moderatorTestIds } from '../moderator/testIds';
import { withModeratorAccess } from '../moderator/withModeratorAccess';
import { getAnswerTitleKey, QuestionAnswerInputScreen } from './QuestionAnswerInputScreen';

const logger = new Logger('QAWriteAnswerScreen');

const { SUBMIT, EDIT, DELETE } = WRITE_ANSWER_ACTION_TYPE;
const TAPS = { submit: 'post_answer_tap', edit: 'save_answer_tap', delete: 'delete_answer_tap' } as const;

function WriteAnswer() {
  const { eventId, sessionId, question, saveCallback } = useNavigationParams('WriteAnswer');
  const { translate } = useLocale();
  const client = useApolloClient();
  // The key contains the saved answer, so that a draft isn't restored once a newer answer has been posted.
  const draft = useDraft<string>(`answer ${question.id} ${question.answer ?? ''}`);
  const form = useSaveAndLeave({
    draft,
    onFailure: (error) => logger.error('Setting the question answer failed >>>', error),
  });
  useLogEntity({ session: { id: sessionId } }, 'View LiveQA Write Answer Screen');

  function nameChange(answer?: string | null) {
    if (!answer) return DELETE;
    return question.answer ? EDIT : SUBMIT;
  }

  async function send(questionId: string, text?: string) {
    const about = { session_id: sessionId, questionId };
    track({ id: TAPS[nameChange(text)], ...about }, eventId);
    const { data } = await client.mutate({
      mutation: SET_QUESTION_ANSWER,
      variables: { input: { eventId, sessionId, questionId, ...(text && { answer: text }) } },
    });
    if (!data?.setQuestionTextAnswer) throw new Error('The service returned no question');
    const { answer } = data.setQuestionTextAnswer;
    if (answer) track({ id: 'add_edit_question_answer', ...about, answer }, eventId);
    else track({ id: 'delete_question_answer', ...about }, eventId);
    return nameChange(answer);
  }

  async function submit(questionId: string, text?: string) {
    const change = await form.save(() => send(questionId, text));
    if (change) saveCallback(change);
  }

  return (
    <>
      <AnimatedScreen title={translate(getAnswerTitleKey(question.answer))}>
        {({ headerHeight }) => (
          <BelowHeader headerHeight={headerHeight}>
            <QuestionAnswerInputScreen
              questionId={question.id}
              question={question.text}
              author={getAskerName(question, translate)}
              answer={question.answer}
              draft={draft.read()}
              onChange={draft.save}
              onPost={submit}
              onSave={submit}
              onDelete={submit}
              onCancel={form.leave}
            />
          </BelowHeader>
        )}
      </AnimatedScreen>
      <Snackbar
        visible={form.state === 'failed'}
        title={translate('Generic-ErrorAlert-Body')}
        verticalOffset={42}
        duration="short"
        onDismiss={form.dismissFailure}
      />
      {form.state === 'saving' && <LoadingScreen testID={moderatorTestIds.SAVING_ANSWER} />}
    </>
  );
}

export const QAWriteAnswerScreen = withModeratorAccess(WriteAnswer);
