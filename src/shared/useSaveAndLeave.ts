import { useRef, useState } from 'react';
import { useGoBack } from '@/components/headers/useGoBack';
import { useFocusCheck, useScreenFocus } from '@/components/navigationHooks';
import { runAfterDialogCloses } from './alerts/runAfterDialogCloses';
import { useFailureAlert } from './alerts/useFailureAlert';
import { useShowAlert } from './alerts/useShowAlert';
import type { useDraft } from './drafts/useDraft';

interface Options<Written> {
  draft?: ReturnType<typeof useDraft<Written>>;
  /** The words for those who are elsewhere by then. */
  failure?: { headerText: string; bodyText: string };
  onFailure?: (error: unknown) => void;
}

/**
 * For a form that closes once the service has taken it: sends once, and leaves once. Whoever has left it by then is
 * told of a failure all the same, and finds again what they had written.
 */
export function useSaveAndLeave<Written>({ draft, failure, onFailure }: Options<Written>) {
  const { showErrorAlert } = useShowAlert();
  const showFailure = useFailureAlert();
  const isInFront = useFocusCheck();
  const leave = useGoBack();
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');
  const isSaving = useRef(false);
  const isSaved = useRef(false);

  // A notice may have lain over the form when the answer came.
  useScreenFocus(() => {
    if (isSaved.current) runAfterDialogCloses(leave);
  });

  /** Resolves to the answer, if this call has brought one. */
  async function save<Result>(send: () => Promise<Result>): Promise<Result | undefined> {
    if (isSaving.current) return undefined;
    isSaving.current = true;
    const written = draft?.read();
    // Whoever opens the form again meanwhile would send it twice.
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

  return { state, save, dismissFailure };
}
