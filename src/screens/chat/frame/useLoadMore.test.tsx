import { renderHook } from '@testing-library/react-native';
import { useLoadMore, useLoadMoreThread } from './useLoadMore';

const mockState = { messages: [{ id: '26' }], messagePagination: { hasPrev: true } };
const mockLoadMore = jest.fn();
const mockThread = { loadMoreThread: jest.fn(), threadLoadingMore: true, threadHasMore: true };

// Under Jest the kit itself doesn't load.
jest.mock('stream-chat-expo', () => ({
  useChannelContext: () => ({ channel: { state: mockState } }),
  usePaginatedMessageListContext: () => ({ loadMore: mockLoadMore }),
  useThreadContext: () => ({ ...mockThread }),
}));

test("the kit's list hears of older messages that didn't come, so that it asks again", async () => {
  const { result } = renderHook(useLoadMore);
  await expect(result.current()).rejects.toThrow();
  mockLoadMore.mockImplementation(() => mockState.messages.unshift({ id: '1' }));
  await expect(result.current()).resolves.toBeUndefined();
  mockLoadMore.mockImplementation(() => Object.assign(mockState.messagePagination, { hasPrev: false }));
  await expect(result.current()).resolves.toBeUndefined();
});

test.each([
  ['are loaded after the newest', true, 1],
  ['are not requested when the newest were all', false, 0],
])('older replies that people scroll to while a thread opens %s', async (_, threadHasMore, requests) => {
  mockThread.loadMoreThread.mockClear();
  mockThread.threadLoadingMore = true;
  const { result, rerender } = renderHook(useLoadMoreThread);
  const loading = result.current();
  expect(mockThread.loadMoreThread).not.toHaveBeenCalled();
  Object.assign(mockThread, { threadLoadingMore: false, threadHasMore });
  rerender({});
  await loading;
  expect(mockThread.loadMoreThread).toHaveBeenCalledTimes(requests);
});
