import { useState } from 'react';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { useChangeVisibility } from '@/shared/people/useShowProfile';
import { useSerializedSave } from '../useSerializedSave';

export type VisibilityOutcome = 'shown' | 'hidden' | 'stillHidden' | 'stillVisible';

const { PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;

/** The switch moves at once, and goes back if the service refuses. */
export function useVisibilitySetting(
  isStoredAsVisible: boolean,
  refetch: () => unknown,
  report: (outcome: VisibilityOutcome) => void,
) {
  const [accepted, setAccepted] = useState<boolean>();
  // From here on the stored value leads again, which another phone may change.
  if (accepted === isStoredAsVisible) setAccepted(undefined);
  const wasVisible = accepted ?? isStoredAsVisible;
  const changeVisibility = useChangeVisibility(refetch, 'PrivacyScreen', wasVisible ? PUBLIC : PRIVATE);
  const { pending, choose } = useSerializedSave((shouldBeVisible: boolean) =>
    changeVisibility(shouldBeVisible ? PUBLIC : PRIVATE),
  );

  async function toggle(shouldBeVisible: boolean): Promise<void> {
    const outcome = await choose(shouldBeVisible);
    if (!outcome) return;
    const { isSaved, saved, saved: isVisible = wasVisible } = outcome;
    // Otherwise the stored value goes on leading: it may tell by now what became of the change.
    if (saved !== undefined) setAccepted(saved);
    if (isSaved) report(isVisible ? 'shown' : 'hidden');
    else report(isVisible ? 'stillVisible' : 'stillHidden');
  }

  return { isVisible: pending ?? wasVisible, toggle };
}
