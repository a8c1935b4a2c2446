import type { ApolloClient } from '@apollo/client';
import type { QAQuestionStatus } from '@/components/questionCards/question';
import { type Question, UPDATE_QUESTION_STATUS } from '@/graphql/operations/liveQA';
import type { SessionIds } from '@/shared/liveQA/liveQAHooks';
import { receiveOwnQuestion } from '@/shared/liveQA/questionCache';

export interface StatusChange {
  id: string;
  status: QAQuestionStatus;
}

/** Nothing shows ahead of the service's answer. */
export async function changeStatus(
  client: ApolloClient,
  ids: SessionIds,
  input: StatusChange,
): Promise<Question> {
  const { data } = await client.mutate({
    mutation: UPDATE_QUESTION_STATUS,
    variables: { ...ids, input },
    // Votes may have overtaken the answer.
    fetchPolicy: 'no-cache',
  });
  if (!data) throw new Error('The service has answered without the question');
  receiveOwnQuestion(client, data.updateQuestionStatus);
  return data.updateQuestionStatus;
}
