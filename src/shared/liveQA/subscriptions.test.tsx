/*
 * Checks that a reconnected socket makes `useLiveQASubscriptions` call its `onReopened` callback,
 * and does so once.
 */
import '@/testing/webSocket';
import { act } from '@testing-library/react-native';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useLiveQASubscriptions } from './subscriptions';

const event = createTestEvent();
const phone = setUpPhone(event, ada);

test('the questions are refetched once the socket has reconnected', async () => {
  const catchUp = jest.fn();
  const connection = { eventId: event.id, sessionId: 'opening', isOnline: true };
  // Undefined operations select the default list. With an empty list, the hook would drop the
  // callback and nothing would be refetched.
  await phone.renderHook(() => useLiveQASubscriptions(connection, undefined, undefined, catchUp));
  act(() => broadcaster.send(broadcastEvents.SUBSCRIPTIONS_RECONNECTED));
  expect(catchUp).toHaveBeenCalledTimes(1);
});
