import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import type { LocalMessage, StreamChat } from 'stream-chat';
import {
  type ChannelProps,
  useMessageComposerAPIContext,
  useMessageInputContext,
  useMessagesContext,
} from 'stream-chat-expo';

/** Android opens no keyboard before the window has its focus back from the message's menu. */
const MENU_CLOSING = 100;

interface Edit {
  original: LocalMessage;
  /** What the service didn't take. */
  unsaved?: { text?: string };
}

/** The kit shows an edit before it is saved, and would go on showing it when that fails. */
export function useMessageEdit(client: StreamChat) {
  const [edit, setEdit] = useState<Edit>();
  const saveEdit = useCallback<NonNullable<ChannelProps['doUpdateMessageRequest']>>(
    async (_, message, options) => {
      try {
        return await client.updateMessage(message, undefined, options);
      } catch (error) {
        setEdit((running) => running && { ...running, unsaved: { text: message.text } });
        throw error;
      }
    },
    [client],
  );
  return { edit, saveEdit, startEdit: (original: LocalMessage) => setEdit({ original }) };
}

/** Puts the edited message into the input. After a failure the list gets its old text back, the input the new. */
export function MessageEditor({ edit }: { edit?: Edit }) {
  const { setEditingState } = useMessageComposerAPIContext();
  const { inputBoxRef } = useMessageInputContext();
  const { updateMessage } = useMessagesContext();
  const begin = useEffectEvent(({ original, unsaved }: Edit) => {
    if (unsaved) updateMessage(original);
    setEditingState({ ...original, ...unsaved });
  });
  const focusInput = useEffectEvent(() => inputBoxRef.current?.focus());
  useEffect(() => {
    if (!edit) return;
    begin(edit);
    const timer = setTimeout(() => focusInput(), MENU_CLOSING);
    return () => clearTimeout(timer);
  }, [edit]);
  return null;
}
