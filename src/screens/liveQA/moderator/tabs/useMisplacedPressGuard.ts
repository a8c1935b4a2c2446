import { useEffect, useMemo, useRef } from 'react';
import type { ChangeStatus } from '@/components/questionCards/QuestionCardActions';
import type { QAQuestionStatus } from '@/components/questionCards/question';
import type { ListedQuestion } from '../../screenDataFormatters';

/** How long after the cards have moved a press may still be aimed at their old positions. */
const REACTION_TIME_MS = 600;

/**
 * Ignores presses that hit the wrong question because the cards have just moved. When a question leaves the list, those
 * below it move up, perhaps just as one of them is pressed. After deciding on a question, the moderator expects the
 * next one in its place, so presses there count again sooner. But the longer the first question took to disappear, the
 * likelier a press is still meant for it, and the longer presses are ignored. After displaying a question, the
 * moderator doesn't expect the next one.
 */
export function useMisplacedPressGuard(
  questions: ListedQuestion[],
  onDecide: ChangeStatus,
  onDisplay?: (question: ListedQuestion) => void,
) {
  const shown = useRef(questions);
  const decidedAt = useRef(new Map<string, number>());
  const acceptedFrom = useRef(new Map<string, number>());

  useEffect(() => {
    const now = Date.now();
    questions.forEach(({ id }, position) => {
      const before = shown.current[position]?.id;
      if (before === undefined || before === id) return;
      const stayed = now - (decidedAt.current.get(before) ?? 0);
      acceptedFrom.current.set(id, now + Math.min(stayed, REACTION_TIME_MS));
    });
    shown.current = questions;
  }, [questions]);

  return useMemo(() => {
    const isAccepted = (id: string) => Date.now() >= (acceptedFrom.current.get(id) ?? 0);
    return {
      decide(id: string, status: QAQuestionStatus) {
        if (!isAccepted(id)) return;
        if (!decidedAt.current.has(id)) decidedAt.current.set(id, Date.now());
        onDecide(id, status);
      },
      display(question: ListedQuestion) {
        if (isAccepted(question.id)) onDisplay?.(question);
      },
    };
  }, [onDecide, onDisplay]);
}
