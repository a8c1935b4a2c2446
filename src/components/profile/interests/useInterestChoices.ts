import { useState } from 'react';
import type { InterestEntry } from './interestLists';

/** Holds the choices, beginning with those of `initial`. */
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
