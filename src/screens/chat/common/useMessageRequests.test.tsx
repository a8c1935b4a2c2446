import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { StreamChat } from 'stream-chat';
import { dispatch } from '@/navigation/navigationRef';
import { closeDialog } from '@/shared/alerts/alertQueue';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../../sandbox/testEvent';
import { useMessageRequests } from './useMessageRequests';

const phone = setUpPhone(createTestEvent());

test('after leaving the chat, the user is told once which messages have failed, and can send them again', async () => {
  const client = new StreamChat('key');
  client.userID = 'ada';
  const channel = client.channel('room', 'signs');
  const messages = ['Lunch?', 'At one?'].map((text) => ({ id: text, text }));
  const timeout = new Error('timeout');
  jest.spyOn(client, 'getMessage').mockRejectedValue(timeout);
  const send = jest.spyOn(channel, 'sendMessage').mockRejectedValue(timeout);
  const { result } = await phone.renderHook(() => useMessageRequests(channel, undefined, jest.fn()));
  const attempt = () =>
    act(async () => {
      const { doSendMessageRequest } = result.current;
      const sent = messages.map((message) => doSendMessageRequest('', message));
      for (const one of sent) await expect(one).rejects.toBe(timeout);
    });

  await attempt();
  expect(screen.queryByText(/Lunch\?/)).toBeNull();
  act(() => dispatch(StackActions.push('FadeInContent', { modalContent: <Text>Something else</Text> })));
  await attempt();
  act(closeDialog);
  await screen.findByText('You wrote Lunch?\nYou wrote At one?');

  send.mockImplementation(
    async (message) => ({ message: { ...message, created_at: new Date().toISOString() } }) as never,
  );
  fireEvent.press(screen.getByText('Resend'));
  const received = messages.map(({ id }) => ({ id, status: 'received' }));
  await waitFor(() => expect(channel.state.messages).toMatchObject(received));
  expect(screen.queryByText(/Lunch\?/)).toBeNull();
});
