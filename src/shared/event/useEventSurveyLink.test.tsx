import { ObservableQuery } from '@apollo/client';
import { waitFor } from '@testing-library/react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useEventSurveyLink } from './useEventSurveyLink';

const event = createTestEvent();
const phone = setUpPhone(event, ada);

test('surveys that are published later are found, but not queried at every return to the app', async () => {
  const refetch = jest.spyOn(ObservableQuery.prototype, 'refetch');
  const { result } = await phone.renderHook(() => useEventSurveyLink(true));
  await waitFor(() => expect(result.current).toEqual({ loading: false }));
  event.surveyLink = 'https://surveys.example/?event=1';
  const returnAfter = (minutes: number) => {
    const now = Date.now();
    jest.spyOn(Date, 'now').mockImplementation(() => now + minutes * 60_000);
    setNetworkState({ isInternetReachable: false });
    setNetworkState({ isInternetReachable: true });
  };

  returnAfter(1);
  expect(refetch).not.toHaveBeenCalled();
  returnAfter(5);
  await waitFor(() => expect(result.current.url).toMatch('https://surveys.example/?event=1'));
  jest.restoreAllMocks();
});
