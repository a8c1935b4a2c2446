import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useSyncAfterFailure } from './useSyncAfterFailure';

const mockClient = { queryChannelsRequest: jest.fn(), dispatchEvent: jest.fn() };

// Under Jest the kit itself doesn't load.
jest.mock('stream-chat-expo', () => ({ useChatContext: () => ({ client: mockClient, isOnline: true }) }));

test('the kit is told of the connection again only once the service answers', async () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const { queryChannelsRequest, dispatchEvent } = mockClient;
  queryChannelsRequest.mockRejectedValueOnce(new Error('The chat is down'));
  renderHook(() => useSyncAfterFailure(true));
  await wait(40_000);
  expect(queryChannelsRequest).toHaveBeenCalledTimes(1);
  expect(dispatchEvent).not.toHaveBeenCalled();
  await wait(80_000);
  expect(dispatchEvent).toHaveBeenCalledWith({ type: 'connection.changed', online: true });
});
