import { type ChatResponse, setUpChatMessage } from '@/testing/setUpChatMessage';
import { createSendMessageRequest } from './createSendMessageRequest';

test.each<[string, string, ChatResponse, string]>([
  ['a new message', 'sending', { id: 'm', text: 'Hi' }, 'received'],
  ['a message that is sent again', 'received', 'timeout', 'failed'],
])('%s is shown as sending, and then as sent or failed', async (_, status, post, end) => {
  const { channel, responses, shown } = setUpChatMessage({ status });
  responses.post = post;
  const seen: unknown[] = [];
  channel.on(() => seen.push(shown()?.status));
  await createSendMessageRequest(channel)('', { id: 'm', text: 'Hi' }).catch(() => undefined);
  expect(seen).toEqual(['sending', end]);
});
