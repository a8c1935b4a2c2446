import { useCallback, useEffect, useRef } from 'react';
import type { ChangeStatus } from '@/components/questionCards/QuestionCardActions';
import type { ListedQuestion } from '../../screenData';

/** In milliseconds: a thumb on its way can't be called back. */
const THUMB_TRAVEL = 600;

/**
 * Another moderator's decision moves the cards below it, perhaps just as one of them is pressed. Such a press would
 * decide on the wrong question, and does nothing.
 */
export function useAimedPresses(questions: ListedQuestion[], onPress: ChangeStatus): ChangeStatus {
  const shown = useRef(questions);
  const decidedHere = useRef(new Set<string>());
  const movedAt = useRef(new Map<string, number>());

  useEffect(() => {
    const listed = new Set(questions.map(({ id }) => id));
    const gap = shown.current.findIndex(({ id }) => !listed.has(id) && !decidedHere.current.has(id));
    if (gap >= 0) {
      for (const { id } of shown.current.slice(gap)) movedAt.current.set(id, Date.now());
    }
    shown.current = questions;
  }, [questions]);

  return useCallback(
    (id, status) => {
      if (Date.now() - (movedAt.current.get(id) ?? 0) < THUMB_TRAVEL) return;
      decidedHere.current.add(id);
      onPress(id, status);
    },
    [onPress],
  );
}
