import type { FilterOption } from '@/components/filters/useSelection';
import type {
  ActiveAttendeeFilters,
  FilterChange,
  FilterQuestion,
} from '@/graphql/operations/attendeeFilters';
import type { AttendeeSearchFilter } from '@/shared/attendeeSearch/useAttendeeSearch';

/** Returns the chosen options of a question in the current language, which may have changed since they were chosen. */
export function getSelectedOptions(
  active: ActiveAttendeeFilters,
  { questionId, choices }: FilterQuestion,
): FilterOption[] {
  const chosen = active[questionId];
  if (!Array.isArray(chosen)) return [];
  return chosen.map(({ id, text }) => ({
    id,
    text: choices?.find((choice) => choice.id === id)?.text ?? text,
  }));
}

export function formatActiveAttendeeFilters(
  active: ActiveAttendeeFilters,
  questions: readonly FilterQuestion[],
): AttendeeSearchFilter | null {
  const regQuestions = Object.keys(active).flatMap((questionId) => {
    const question = questions.find((offered) => offered.questionId === questionId);
    const values = question ? getSelectedOptions(active, question).map(({ text }) => text) : [];
    return values.length > 0 ? { questionId, values } : [];
  });
  return regQuestions.length > 0 ? { regQuestions } : null;
}

export function clearMoreFilters(
  active: ActiveAttendeeFilters,
  questions: readonly FilterQuestion[],
): ActiveAttendeeFilters {
  const touched = questions.filter(({ questionId }) => questionId in active);
  return { ...active, ...Object.fromEntries(touched.map(({ questionId }) => [questionId, []])) };
}

export function clearSelectedFilter(
  active: ActiveAttendeeFilters,
  { questionId }: FilterQuestion,
): ActiveAttendeeFilters {
  const { [questionId]: _cleared, ...others } = active;
  return others;
}

/** Returns the questions that had no chosen option before, and have one now. */
export const getNewlyAppliedFilters = ({
  prevFilters,
  newFilters,
  filterMapping,
}: FilterChange): FilterQuestion[] =>
  filterMapping.filter(
    (question) =>
      getSelectedOptions(prevFilters, question).length === 0 &&
      getSelectedOptions(newFilters, question).length > 0,
  );

/**
 * Distributes the questions between the filter bar and a menu. The bar has space for three chips. If there are more
 * questions, the last chip opens the menu.
 */
export function splitFilterQuestions(questions: readonly FilterQuestion[], hasRecommendedChip: boolean) {
  const ordered = [...questions].sort((one, other) => (one.filterOrder ?? 0) - (other.filterOrder ?? 0));
  const room = hasRecommendedChip ? 2 : 3;
  const count = ordered.length > room ? room - 1 : room;
  return { onBar: ordered.slice(0, count), behindMore: ordered.slice(count) };
}
