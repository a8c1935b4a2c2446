import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Channel, LocalMessage, MessageComposer } from 'stream-chat';
import {
  useChannelContext,
  useMessageComposer,
  useMessageComposerAPIContext,
  useMessageInputContext,
} from 'stream-chat-expo';
import { findOwnCopy, onOwnCopies } from './ownCopy';
import { failed, findEditor, unsaved } from './saveEdit';

/** Android opens no keyboard before the window has its focus back from the message's menu. */
const MENU_CLOSING = 100;

/**
 * Puts the message that people want to edit into the input; and an edit that has failed, if the input is free then, or
 * when they come back to the chat. Else it waits until they edit that message again.
 */
export function MessageEditor({ edit }: { edit?: { message: LocalMessage } }) {
  const { channel } = useChannelContext();
  const composer = useMessageComposer();
  const { setEditingState } = useMessageComposerAPIContext();
  const { inputBoxRef } = useMessageInputContext();
  const isFocused = useIsFocused();
  const [lastFailed, setLastFailed] = useState<LocalMessage>();

  const begin = useEffectEvent((message: LocalMessage) => {
    const editor = findEditor(channel, message);
    if (editor && !unsaved.delete(editor)) editor.initState({ composition: message });
    if (failed.get(channel)?.id === message.id) failed.delete(channel);
    setEditingState(message);
  });
  const focusInput = useEffectEvent(() => inputBoxRef.current?.focus());
  useEffect(() => {
    if (!edit) return;
    begin(edit.message);
    const timer = setTimeout(() => focusInput(), MENU_CLOSING);
    return () => clearTimeout(timer);
  }, [edit]);

  const resume = useEffectEvent(() => {
    const message = findOwnCopy(channel, failed.get(channel) ?? {});
    if (!message || message.type === 'deleted') return;
    const editor = findEditor(channel, message);
    const isFree = composer.contextType !== 'message' && composer.compositionIsEmpty;
    if (editor && unsaved.has(editor) && isFree && editor.threadId === composer.threadId) begin(message);
  });
  useEffect(() => onOwnCopies(channel, () => setLastFailed(failed.get(channel))), [channel]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each failure, and whenever people come back
  useEffect(() => {
    if (isFocused) resume();
  }, [isFocused, lastFailed]);

  useKeepTyped(composer, channel);
  return null;
}

/** The client would start the editor anew with each reaction and reply to its message. */
function useKeepTyped(composer: MessageComposer, channel: Channel): void {
  useEffect(() => {
    const { editedMessage, initState } = composer;
    if (!editedMessage) return;
    composer.initState = (news) => {
      if (news) composer.setEditedMessage(findOwnCopy(channel, editedMessage));
      else initState();
    };
    return () => {
      composer.initState = initState;
    };
  }, [composer, channel]);

  const last = useRef(composer);
  last.current = composer;
  useEffect(() => () => void unsaved.add(last.current), []);
}
