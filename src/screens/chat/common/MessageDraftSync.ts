import { useEffect } from 'react';
import { useMessageComposer } from 'stream-chat-expo';
import { useDraft } from '@/shared/drafts/useDraft';

/**
 * Saves the text in the input as a draft, so that it is still there after the user has logged out and in again. The
 * client's own copy is lost with the login.
 */
export function MessageDraftSync() {
  const composer = useMessageComposer();
  const draft = useDraft<string>(composer.tag);

  useEffect(() => {
    const { editedMessage, textComposer } = composer;
    // The text of an edit is not saved: after a cancelled edit, the next one would begin with it.
    if (editedMessage) return;
    if (textComposer.textIsEmpty) textComposer.setText(draft.read() ?? '');
    return textComposer.state.subscribeWithSelector(
      ({ text }) => [text],
      ([text]) => (text ? draft.save(text) : draft.delete()),
    );
  }, [composer, draft]);
  return null;
}
