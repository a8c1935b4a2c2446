import { useRef, useState } from 'react';

interface Outcome<Choice> {
  /** Whether the last choice was saved. */
  isSaved: boolean;
  /** The choice that is saved now, or undefined if none was saved. */
  saved?: Choice;
}

/**
 * Saves a setting that the user may change again while it is being saved. Two requests at once could reach the service
 * in the wrong order, so each change waits for the previous one, and of the waiting changes only the last is saved.
 * `save` must not reject, but resolve to whether it has succeeded. `choose` resolves to the final outcome for the first
 * change, and to undefined for those made while it was being saved.
 */
export function useSerializedSave<Choice>(save: (choice: Choice) => Promise<boolean>) {
  const [pending, setPending] = useState<Choice>();
  const latest = useRef<{ choice: Choice }>(undefined);

  async function choose(choice: Choice): Promise<Outcome<Choice> | undefined> {
    setPending(choice);
    if (latest.current) {
      latest.current.choice = choice;
      return undefined;
    }
    const turn = { choice };
    latest.current = turn;
    const outcome: Outcome<Choice> = { isSaved: false };
    let tried: Choice;
    do {
      tried = turn.choice;
      outcome.isSaved = await save(tried);
      if (outcome.isSaved) outcome.saved = tried;
    } while (turn.choice !== tried);
    latest.current = undefined;
    setPending(undefined);
    return outcome;
  }

  return { pending, choose };
}
