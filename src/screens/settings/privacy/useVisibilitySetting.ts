import { useState } from 'react';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { useChangeVisibility } from '@/shared/people/useShowProfile';
import { useSerializedSave } from '../useSerializedSave';

export type VisibilityOutcome = 'shown' | 'hidden' | 'stillHidden' | 'stillVisible';

const { PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;

/**
 * Returns the state and the handler of the visibility switch. The switch changes at once, and reverts if the service
 * refuses.
 */
export function useVisibilitySetting(
  isStoredAsVisible: boolean,
  refetch: () => unknown,
  report: (outcome: VisibilityOutcome) => void,
) {
  const [accepted, setAccepted] = useState<boolean>();
  // The stored value has caught up and applies again, since another phone may change it.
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
    // If nothing was saved, the stored value still applies. It may already show whether the change has succeeded after
    // all.
    if (saved !== undefined) setAccepted(saved);
    if (isSaved) report(isVisible ? 'shown' : 'hidden');
    else report(isVisible ? 'stillVisible' : 'stillHidden');
  }

  return { isVisible: pending ?? wasVisible, toggle };
}
