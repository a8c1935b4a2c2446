import { ObservableQuery } from '@apollo/client';
import { waitFor } from '@testing-library/react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useEventSurveyLink } from './useEventSurveyLink';

const event = createTestEvent();
const phone = setUpPhone(event, ada);

test('surveys that are published late are found, and not asked for all the time until then', async () => {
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
