import { useState } from 'react';
import type { InterestEntry } from './interestLists';

/** Keeps a list of interests, and selects or deselects them on presses. Only the component gallery uses this hook. */
export function useInterestChoices(initial: readonly InterestEntry[]) {
  const [interestsWithAttendeeChoices, setInterestsWithAttendeeChoices] = useState(initial);
  return {
    interestsWithAttendeeChoices,
    setInterestsWithAttendeeChoices,
    selectedInterests: interestsWithAttendeeChoices.filter(({ selectedInterest }) => selectedInterest),
    handleInterestPress: (id: string) =>
      setInterestsWithAttendeeChoices((interests) =>
        interests.map((interest) =>
          interest.id === id ? { ...interest, selectedInterest: !interest.selectedInterest } : interest,
        ),
      ),
  };
}
