export type PollingQuestionStatus = 'open' | 'closed' | 'unopened';

export interface CardQuestion {
  questionId: string;
  text: string;
  type: 'singleChoice' | 'multipleChoice';
  status: { status: PollingQuestionStatus };
  choices: readonly { choiceId: string; choice: string }[];
  results: readonly { choiceId: string; count?: number | null; percent?: number | null }[];
}

/** Returns the ids in `myChoices` that belong to this question. */
export const getAnsweredIds = (choices: CardQuestion['choices'], myChoices: readonly string[]): string[] =>
  choices.map(({ choiceId }) => choiceId).filter((id) => myChoices.includes(id));

export function toggleChoice(selection: readonly string[], id: string, isMultiChoices: boolean): string[] {
  if (selection.includes(id)) return selection.filter((other) => other !== id);
  return isMultiChoices ? [...selection, id] : [id];
}

export const roundPercent = (percent?: number | null): number =>
  Math.round(Math.min(Math.max(percent ?? 0, 0), 100) * 10) / 10;
