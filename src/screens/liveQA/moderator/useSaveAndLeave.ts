import { useRef, useState } from 'react';
import { useNavigation, useScreenFocus } from '@/components/navigationAccessors';
import { afterDialog } from '@/shared/alerts/afterDialog';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';

/**
 * For a form that closes once the service has taken it: sends once, and leaves once. Who has left it by themselves is
 * told of a failure all the same.
 */
export function useSaveAndLeave(onFailure: (error: unknown) => void) {
  const navigation = useNavigation();
  const showFailure = useFailureAlert();
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');
  const isUnderWay = useRef(false);
  const isSaved = useRef(false);

  const leave = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  // A notice may have lain over the form when the answer came.
  useScreenFocus(() => {
    if (isSaved.current) afterDialog(leave);
  });

  /** Resolves to the answer, if this call has brought one. */
  async function save<Answer>(send: () => Promise<Answer>): Promise<Answer | undefined> {
    if (isUnderWay.current) return undefined;
    isUnderWay.current = true;
    setState('saving');
    try {
      const answer = await send();
      isSaved.current = true;
      setState('editing');
      leave();
      return answer;
    } catch (error) {
      isUnderWay.current = false;
      onFailure(error);
      setState('failed');
      if (!navigation.isFocused()) showFailure();
      return undefined;
    }
  }

  const dismissFailure = () => setState((current) => (current === 'failed' ? 'editing' : current));

  return { state, save, leave, dismissFailure };
}
