import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useChatUser } from './useChatUser';

const phone = setUpPhone(createTestEvent(), ada);

test('knows whom to leave out of a search while the own profile is not to be had', async () => {
  phone.sandbox.faults.set('graphql', { status: 500 });
  const { result } = await phone.renderHook(useChatUser);
  await waitFor(() => expect(result.current.attendeeId).toBe(ada.id));
});
