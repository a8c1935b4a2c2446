import { useEffect } from 'react';
import { useMessageComposer } from 'stream-chat-expo';
import { useDraft } from '@/shared/drafts/useDraft';

/** The client keeps what people are typing, but ends with their login. Whoever logs in again finds it here. */
export function MessageDraftSync() {
  const composer = useMessageComposer();
  const draft = useDraft<string>(composer.tag);

  useEffect(() => {
    const { editedMessage, textComposer } = composer;
    // A cancelled edit would be back at the next one.
    if (editedMessage) return;
    if (textComposer.textIsEmpty) textComposer.setText(draft.read() ?? '');
    return textComposer.state.subscribeWithSelector(
      ({ text }) => [text],
      ([text]) => (text ? draft.save(text) : draft.delete()),
    );
  }, [composer, draft]);
  return null;
}
