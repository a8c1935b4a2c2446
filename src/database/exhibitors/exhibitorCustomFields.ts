/** What an exhibitor has answered to the questions by which visitors filter. Its id is the exhibitor's. */
export interface ExhibitorAnswerDocument {
  id: string;
  answers?: { questionId: string; choiceId: string }[] | null;
}

/** The chosen answers by the id of their question. */
export type ExhibitorCustomFields = Record<string, string[]>;

/** The exhibitors that have given one of the chosen answers to each question. */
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
