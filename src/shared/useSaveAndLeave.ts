import { useRef, useState } from 'react';
import { useGoBack } from '@/components/headers/useGoBack';
import { useFocusCheck, useScreenFocus } from '@/components/navigationHooks';
import { runAfterDialogCloses } from './alerts/runAfterDialogCloses';
import { useFailureAlert } from './alerts/useFailureAlert';
import { useShowAlert } from './alerts/useShowAlert';
import type { useDraft } from './drafts/useDraft';

interface Options<Written> {
  draft?: ReturnType<typeof useDraft<Written>>;
  /** Texts of the alert for users who have left the form before saving fails. */
  failure?: { headerText: string; bodyText: string };
  onFailure?: (error: unknown) => void;
}

/**
 * Saves a form, and closes it once the service has accepted it. Further presses don't save it again. If saving fails
 * after the user has left the form, they see an alert, and find what they had typed when they return.
 */
export function useSaveAndLeave<Written>({ draft, failure, onFailure }: Options<Written>) {
  const { showErrorAlert } = useShowAlert();
  const showFailure = useFailureAlert();
  const isInFront = useFocusCheck();
  const goBack = useGoBack();
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');
  const isSaving = useRef(false);
  const isSaved = useRef(false);

  /** Closes the form, and discards what the user has typed. */
  function leave(): void {
    if (isInFront()) draft?.delete();
    goBack();
  }

  // If a dialog covered the form when it was saved, the form closes once it is focused again.
  useScreenFocus(() => {
    if (isSaved.current) runAfterDialogCloses(leave);
  });

  /** Resolves to the result of `send`, or to undefined if it fails or another call is running. */
  async function save<Result>(send: () => Promise<Result>): Promise<Result | undefined> {
    if (isSaving.current) return undefined;
    isSaving.current = true;
    const written = draft?.read();
    // Deletes the draft before sending. Otherwise, users who reopen the form in the meantime would find the same text,
    // and might send it twice.
    draft?.delete();
    setState('saving');
    try {
      const result = await send();
      isSaved.current = true;
      setState('editing');
      leave();
      return result;
    } catch (error) {
      isSaving.current = false;
      if (written !== undefined && draft?.read() === undefined) draft?.save(written);
      onFailure?.(error);
      if (isInFront()) {
        setState('failed');
        return undefined;
      }
      setState('editing');
      if (failure) showErrorAlert(failure);
      else showFailure();
      return undefined;
    }
  }

  const dismissFailure = () => setState((current) => (current === 'failed' ? 'editing' : current));

  return { state, save, leave, dismissFailure };
}
