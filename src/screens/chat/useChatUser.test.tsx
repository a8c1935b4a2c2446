import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useChatUser } from './useChatUser';

const phone = setUpPhone(createTestEvent(), ada);

test("the attendee's id is known even if their profile can't be loaded, so that searches can leave them out", async () => {
  phone.sandbox.faults.set('graphql', { status: 500 });
  const { result } = await phone.renderHook(useChatUser);
  await waitFor(() => expect(result.current.attendeeId).toBe(ada.id));
});
