import type { LocalMessage } from 'stream-chat';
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

test('a message that arrived before the loaded ones stays behind them when it is sent again', async () => {
  const { channel, responses } = setUpChatMessage({ status: 'failed' });
  const loaded = { id: 'loaded', status: 'received', created_at: new Date(Date.now() - 60_000) };
  channel.state.addMessageSorted(loaded as LocalMessage);
  responses.post = { id: 'm', text: 'Hi', created_at: new Date(0).toISOString() };
  const { message } = await createSendMessageRequest(channel)('', { id: 'm', text: 'Hi' });
  channel.state.addMessageSorted(message, true);
  expect(channel.state.messages.map(({ id }) => id)).toEqual(['loaded', 'm']);
});
