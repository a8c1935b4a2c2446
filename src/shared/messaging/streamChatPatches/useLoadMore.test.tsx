import { renderHook } from '@testing-library/react-native';
import { useLoadMore } from './useLoadMore';

const mockState = { messages: [{ id: '26' }], messagePagination: { hasPrev: true } };
const mockLoadMore = jest.fn();

// Under Jest the kit itself doesn't load.
jest.mock('stream-chat-expo', () => ({
  useChannelContext: () => ({ channel: { state: mockState } }),
  usePaginatedMessageListContext: () => ({ loadMore: mockLoadMore }),
}));

test("the kit's list hears of older messages that didn't come, so that it asks again", async () => {
  const { result } = renderHook(useLoadMore);
  await expect(result.current()).rejects.toThrow();
  mockLoadMore.mockImplementation(() => mockState.messages.unshift({ id: '1' }));
  await expect(result.current()).resolves.toBeUndefined();
  mockLoadMore.mockImplementation(() => Object.assign(mockState.messagePagination, { hasPrev: false }));
  await expect(result.current()).resolves.toBeUndefined();
});
