import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useSyncAfterFailure } from './useSyncAfterFailure';

const mockClient = { queryChannelsRequest: jest.fn(), dispatchEvent: jest.fn() };

// stream-chat-expo doesn't load in Jest.
jest.mock('stream-chat-expo', () => ({ useChatContext: () => ({ client: mockClient, isOnline: true }) }));

test('after an error, data is loaded again only once the service responds', async () => {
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
