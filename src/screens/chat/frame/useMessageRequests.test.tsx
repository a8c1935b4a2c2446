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

test('somebody who no longer looks at the chat is told that a message has failed, and sends it again', async () => {
  const client = new StreamChat('key');
  client.userID = 'ada';
  const channel = client.channel('room', 'signs');
  const message = { id: 'm', text: 'Lunch?' };
  const timeout = new Error('timeout');
  jest.spyOn(client, 'getMessage').mockRejectedValue(timeout);
  const send = jest.spyOn(channel, 'sendMessage').mockRejectedValue(timeout);
  const { result } = await phone.showHook(() => useMessageRequests(channel));
  const attempt = () =>
    act(() => expect(result.current.doSendMessageRequest('', message)).rejects.toBe(timeout));

  await attempt();
  expect(screen.queryByText(/Lunch\?/)).toBeNull();
  act(() => dispatch(StackActions.push('FadeInContent', { modalContent: <Text>Something else</Text> })));
  await attempt();
  act(closeDialog);
  await screen.findByText(/Lunch\?/);

  send.mockResolvedValue({ message: { ...message, created_at: new Date().toISOString() } } as never);
  fireEvent.press(screen.getByText('Resend'));
  await waitFor(() => expect(channel.state.messages).toMatchObject([{ id: 'm', status: 'received' }]));
  expect(screen.queryByText(/Lunch\?/)).toBeNull();
});
