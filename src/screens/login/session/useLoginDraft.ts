import { useEffect } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import type { LoginName } from '@/navigation/routeParams';
import { useDraft } from '@/shared/drafts/useDraft';

/**
 * Returns the draft of the name and email. Going back from the login deletes it, since the next user of the phone must
 * not find them. A pressed notification or link keeps it.
 */
export function useLoginDraft() {
  const navigation = useNavigation();
  const draft = useDraft<LoginName>('login');
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        // React Navigation dispatches `POP` when the user swipes back on iOS.
        if (data.action.type === 'GO_BACK' || data.action.type === 'POP') draft.delete();
      }),
    [navigation, draft],
  );
  return draft;
}
