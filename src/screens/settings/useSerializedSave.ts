import { useRef, useState } from 'react';

interface Outcome<Choice> {
  /** Whether the last choice was saved. */
  isSaved: boolean;
  /** The one that holds now; nothing if none was saved. */
  saved?: Choice;
}

/**
 * For a setting that somebody may change again while it is being saved. Two changes under way could reach the service
 * in the wrong order, so each waits for the one before, and of those that wait only the last is saved. `save` never
 * fails: it answers whether that worked. Whoever chose first hears how it ended, the others nothing.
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
