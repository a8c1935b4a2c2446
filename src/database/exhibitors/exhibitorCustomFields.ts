/** An exhibitor's answers to the questions by which users can filter exhibitors. `id` is the exhibitor's. */
export interface ExhibitorAnswerDocument {
  id: string;
  answers?: { questionId: string; choiceId: string }[] | null;
}

/** The answers that the user has selected in the filter: ids of choices, by the id of their question. */
export type ExhibitorCustomFields = Record<string, string[]>;

/** Returns the ids of exhibitors that have given one of the selected answers to each question. */
export function filterExhibitorIdsWithCustomFields(
  documents: ExhibitorAnswerDocument[],
  customFields: ExhibitorCustomFields,
): string[] {
  const questions = Object.entries(customFields);
  return documents
    .filter(({ answers }) =>
      questions.every(([question, choices]) =>
        answers?.some(({ questionId, choiceId }) => questionId === question && choices.includes(choiceId)),
      ),
    )
    .map(({ id }) => id);
}
