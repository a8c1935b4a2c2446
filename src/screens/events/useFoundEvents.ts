import { useCallback, useEffect, useState } from 'react';
import { toError } from '@/services/errors';
import { type FoundEvent, listEvents, searchEvents } from './eventSearch';

export type FoundEvents =
  | { is: 'loading' }
  | { is: 'ready'; events: FoundEvent[] }
  | { is: 'failed'; error: Error };

/** What the search service has for the term; without one, what it offers. */
export function useFoundEvents(term: string): { found: FoundEvents; retry: () => void } {
  const [found, setFound] = useState<FoundEvents>({ is: 'loading' });
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt asks the same again
  useEffect(() => {
    let isAwaited = true;
    setFound({ is: 'loading' });
    const show = (answer: FoundEvents) => isAwaited && setFound(answer);
    (term ? searchEvents(term) : listEvents()).then(
      (events) => show({ is: 'ready', events }),
      (error: unknown) => show({ is: 'failed', error: toError(error) }),
    );
    return () => {
      isAwaited = false;
    };
  }, [term, attempt]);

  const retry = useCallback(() => setAttempt((count) => count + 1), []);
  return { found, retry };
}
