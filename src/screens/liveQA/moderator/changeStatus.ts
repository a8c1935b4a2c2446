import type { ApolloClient } from '@apollo/client';
import type { QAQuestionStatus } from '@/components/questionCards/question';
import { type Question, UPDATE_QUESTION_STATUS } from '@/graphql/operations/liveQA';
import type { SessionIds } from '@/shared/liveQA/liveQAHooks';
import { receiveOwnQuestion } from '@/shared/liveQA/questionCache';

export interface StatusChange {
  id: string;
  status: QAQuestionStatus;
}

/** Changes a question's status. There is no optimistic update: the cache changes once the service has responded. */
export async function changeStatus(
  client: ApolloClient,
  ids: SessionIds,
  input: StatusChange,
): Promise<Question> {
  const { data } = await client.mutate({
    mutation: UPDATE_QUESTION_STATUS,
    variables: { ...ids, input },
    // Apollo must not cache the response as it is, since newer votes may already be cached. `receiveOwnQuestion` merges
    // it.
    fetchPolicy: 'no-cache',
  });
  if (!data) throw new Error('The service returned no question');
  receiveOwnQuestion(client, data.updateQuestionStatus);
  return data.updateQuestionStatus;
}
