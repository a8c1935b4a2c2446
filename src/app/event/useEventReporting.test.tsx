import { act, waitFor } from '@testing-library/react-native';
import { Analytics } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import * as monitoring from '@/services/reporting/datadog';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useEventReporting } from './useEventReporting';

const event = createTestEvent();
const { id: eventId, environment } = event;
const phone = setUpPhone(event, ada);

test("after the service has ended a login, nothing more is reported with the attendee's id", async () => {
  const setUser = jest.spyOn(monitoring, 'setDatadogUser');
  const analytics = Analytics.getInstance();
  await phone.renderHook(() => useEventReporting(true));
  await waitFor(() => expect(setUser).toHaveBeenLastCalledWith(environment, { id: ada.id }));
  await act(() => analytics.updateBaseProperties(eventId, 'event_guide_viewed'));
  expect(analytics.baseProperties?.attendee_id).toBe(ada.id);

  phone.sandbox.faults.set('login', { status: 401 });
  await expect(AuthManager.getInstance().refreshToken(eventId, environment, true)).rejects.toThrow();
  await waitFor(() => expect(setUser).toHaveBeenLastCalledWith(environment, {}));
  expect(analytics.baseProperties?.attendee_id).toBeUndefined();
});
