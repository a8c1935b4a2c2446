import { useEffect, useRef } from 'react';
import { QAQuestionStatus } from '@/components/questionCards/question';
import { useInterval } from '@/components/useInterval';
import { QA_REFRESH_DATA_INTERVAL } from '@/shared/liveQA/constants';
import type { SessionIds } from '@/shared/liveQA/liveQAHooks';
import { useQuestionList } from '../useQuestionList';

/** With a large audience, votes arrive faster than the tabs can render. */
const VOTES_RENDER_DELAY_MS = 500;
const BADGES_PER_TICK = 4;

interface Listener extends SessionIds {
  isOnline: boolean;
  onPendingQuestion: () => void;
  refetchSettings: () => void;
}

/** Returns a session's questions, updated as new questions and votes arrive. */
export function useModeratedQuestions({ onPendingQuestion, ...listener }: Listener) {
  const pendingSinceTick = useRef(0);
  const votesTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const list = useQuestionList({
    ...listener,
    interval: QA_REFRESH_DATA_INTERVAL,
    onQuestion(question, before, isUpToDate) {
      if (before?.status === question.status) drawVotesSoon();
      else list.redraw();
      if (!isUpToDate || question.status !== QAQuestionStatus.PENDING) return;
      pendingSinceTick.current += 1;
      if (pendingSinceTick.current <= BADGES_PER_TICK) onPendingQuestion();
    },
  });

  function drawVotesSoon() {
    votesTimer.current ??= setTimeout(() => {
      votesTimer.current = undefined;
      list.redraw();
    }, VOTES_RENDER_DELAY_MS);
  }

  useEffect(() => () => clearTimeout(votesTimer.current), []);
  useInterval(() => {
    pendingSinceTick.current = 0;
  }, QA_REFRESH_DATA_INTERVAL);

  return list;
}
