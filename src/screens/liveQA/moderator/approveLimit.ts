import { QAQuestionStatus } from '@/components/questionCards/question';
import type { AllQuestions } from '@/graphql/operations/liveQA';
import type { Translate } from '@/localization/translate';
import { LiveQAConfig } from '@/shared/liveQA/LiveQAConfig';

export interface LimitBanner {
  type: 'warning' | 'error';
  message: string;
}

const WARNING_SHARE = 0.8;

/** Updates the number of approved questions for the limit. Answered questions no longer count. */
export function handleHitLimitation(data?: AllQuestions | null): void {
  const approved = data?.qaQuestions?.questions.filter(({ status }) => status === QAQuestionStatus.APPROVED);
  LiveQAConfig.getInstance().setApproveQuestionsCount(approved?.length ?? 0);
}

export function getLimitBanner(translate: Translate, isAutoModerated = false): LimitBanner | undefined {
  const config = LiveQAConfig.getInstance();
  if (config.getApproveQuestionsPercentage() < WARNING_SHARE) return undefined;
  const figures = { limit: config.getApproveQuestionLimit(), approved: config.getApproveQuestionsCount() };
  if (!config.isApproveQuestionsLimitReached()) {
    return { type: 'warning', message: translate('SessionQAScreen-Moderator-Banner-Warning', figures) };
  }
  const key = isAutoModerated
    ? 'SessionQAScreen-Moderator-Banner-Limit-Auto-Approve'
    : 'SessionQAScreen-Moderator-Banner-Limit';
  return { type: 'error', message: translate(key, figures) };
}
