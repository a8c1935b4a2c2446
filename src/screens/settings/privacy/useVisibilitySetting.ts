import { useRef, useState } from 'react';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { useChangeVisibility } from '@/shared/people/useShowProfile';

export type VisibilityOutcome = 'shown' | 'hidden' | 'stillHidden' | 'stillVisible';

const { PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;

/** The switch moves at once, and goes back if the service refuses. */
export function useVisibilitySetting(
  isStoredAsVisible: boolean,
  refetch: () => unknown,
  report: (outcome: VisibilityOutcome) => void,
) {
  const [chosen, setChosen] = useState<boolean>();
  // From here on the stored value leads again, which another phone may change.
  if (chosen === isStoredAsVisible) setChosen(undefined);
  const isVisible = chosen ?? isStoredAsVisible;
  const changeVisibility = useChangeVisibility(refetch, 'PrivacyScreen', isVisible ? PUBLIC : PRIVATE);
  const isSaving = useRef(false);

  async function toggle(shouldBeVisible: boolean): Promise<void> {
    // Two changes could reach the service in the wrong order.
    if (isSaving.current) return;
    isSaving.current = true;
    setChosen(shouldBeVisible);
    const isChanged = await changeVisibility(shouldBeVisible ? PUBLIC : PRIVATE);
    isSaving.current = false;
    if (isChanged) return report(shouldBeVisible ? 'shown' : 'hidden');
    setChosen(isVisible);
    report(shouldBeVisible ? 'stillHidden' : 'stillVisible');
  }

  return { isVisible, toggle };
}
