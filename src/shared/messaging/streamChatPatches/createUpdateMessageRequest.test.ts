import { type ChatResponse, setUpChatMessage } from '@/testing/setUpChatMessage';
import { createUpdateMessageRequest } from './createUpdateMessageRequest';

test.each<[string, ChatResponse, string | undefined, string]>([
  ['the edited text if the service has it', { id: 'm', text: 'Hello' }, undefined, 'Hello'],
  ['the old text if the service still has that', { id: 'm', text: 'Hi' }, undefined, 'Hi'],
  ['the old text if the service does not respond', 'timeout', undefined, 'Hi'],
  ['the text of another phone that was faster', 'timeout', 'Good morning', 'Good morning'],
])('after an edit whose response is lost, the message shows %s', async (_, get, news, text) => {
  const { client, channel, message, responses, shown } = setUpChatMessage({ status: 'received' });
  responses.get = get;
  client.messageComposerCache.add('message_m', { editedMessage: message } as never);
  const edited = { ...message, text: 'Hello', updated_at: new Date(Date.now() + 1_000) };
  channel.state.addMessageSorted(edited, true);
  const saved = createUpdateMessageRequest(channel, () => undefined)('', edited);
  const updated_at = new Date(Date.now() + 2_000);
  if (news) channel.state.addMessageSorted({ ...message, text: news, updated_at }, true);
  await saved.catch(() => undefined);
  expect(shown()?.text).toBe(text);
});

test.each([false, true])(
  'a failed edit is restored, unless the user has started another one (%s)',
  async (isAnew) => {
    const { client, channel, message } = setUpChatMessage({ status: 'received' });
    const composer = { editedMessage: message };
    client.messageComposerCache.add('message_m', composer as never);
    const restoreEdit = jest.fn();
    const saved = createUpdateMessageRequest(channel, restoreEdit)('', { ...message, text: 'Hello' });
    if (isAnew) composer.editedMessage = { ...message };
    await expect(saved).rejects.toThrow('timeout');
    expect(restoreEdit).toHaveBeenCalledTimes(isAnew ? 0 : 1);
  },
);
