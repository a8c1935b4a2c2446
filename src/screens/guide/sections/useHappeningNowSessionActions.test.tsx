import { act, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useQuery } from '@/graphql/client';
import { NavigationActions } from '@/navigation/navigationActions';
import * as network from '@/platform/network/networkState';
import { MockOfflineState } from '@/services/network';
import { ACCESS_POINTS } from '@/shared/liveQA/constants';
import { useLiveQAStatus } from '@/shared/liveQA/useLiveQAStatus';
import { useLivePollingStatus } from '@/shared/sessions/useLivePollingStatus';
import { setUpPhone } from '@/testing/setUpPhone';
import '@/testing/webSocket';
import { createSandboxClient } from '../../../../e2e/support/sandboxClient';
import { ada, createTestEvent, testSession } from '../../../../sandbox/testEvent';
import { GET_EVENT_DATA, GUIDE_FILTERS } from '../guideQuery';
import { useHappeningNowSessionActions } from './useHappeningNowSessionActions';

const event = createTestEvent({
  sessionQA: [{ sessionId: 'panel' }],
  polls: [{ pollId: 'drinks', sessionId: 'panel', name: 'Drinks', timeSetting: 'manual', questions: [] }],
});
const { id: eventId } = event;
event.documents.push(
  {
    ...testSession('panel'),
    displayOnAgenda: true,
    isIncluded: true,
    startTime: '2090-05-01T08:00:00.000Z',
    endTime: '2090-05-01T09:00:00.000Z',
  },
  { type: 'EventFeatures', id: eventId, eventId, mobileApp: { sessionQa: true, livePolling: true } },
  { type: 'AttendeeLocal', id: ada.id, profileVisibility: 1, lastUpdatedTimestamp: Date.now() },
);
const phone = setUpPhone(event, ada);
const sandbox = createSandboxClient(() => phone.sandbox.url);

afterEach(() => jest.restoreAllMocks());

function useActions() {
  const { data } = useQuery(GET_EVENT_DATA, {
    variables: { eventId, locale: 'en-US', selectedTimezone: 'UTC', ...GUIDE_FILTERS },
  });
  const panel = data?.user?.schedule.filter(({ id }) => id === 'panel') ?? [];
  const locked = panel.map((session) => ({
    ...session,
    participant: null,
    sessionCheckIn: { ...session.sessionCheckIn, checkInRequired: true },
  })) as typeof panel;
  return {
    alone: useHappeningNowSessionActions(panel, eventId),
    amongOthers: useHappeningNowSessionActions([...panel, ...panel], eventId),
    beforeCheckIn: useHappeningNowSessionActions(locked, eventId),
  };
}

test('the only current session offers its polls, and its Q&A once that is open', async () => {
  const openQuestions = jest.spyOn(NavigationActions, 'openLiveQAAttendee').mockImplementation();
  const openPolls = jest.spyOn(NavigationActions, 'openLivePolling').mockImplementation();
  const { result } = await phone.renderHook(useActions);
  const pressAll = () => result.current.alone.map(({ onPress }) => onPress?.());

  await waitFor(() =>
    expect(result.current.alone).toMatchObject([{ badge: { text: "Hasn't started" } }, {}]),
  );
  expect(result.current).toMatchObject({ amongOthers: [], beforeCheckIn: [] });
  pressAll();
  expect(openQuestions).not.toHaveBeenCalled();
  expect(openPolls).toHaveBeenCalledWith(eventId, { sessionId: 'panel', attendeeId: ada.id });

  // Repeated, since the subscription may not be open yet.
  await waitFor(async () => {
    await sandbox.switchQA('panel', 'open');
    expect(result.current.alone[0]?.badge).toBeUndefined();
  });
  pressAll();
  expect(openQuestions).toHaveBeenCalledTimes(1);
});

test('polls that failed to load appear once the phone is back online', async () => {
  const listening = jest.spyOn(network, 'onNetworkStateChange');
  const setOnline = (isOnline: boolean) =>
    act(() => {
      const state = { ...MockOfflineState, isConnected: isOnline, isInternetReachable: isOnline };
      for (const [listener] of listening.mock.calls) listener(state as network.NetworkState);
    });
  await sandbox.cut('graphql');
  const { result } = await phone.renderHook(() => useLivePollingStatus(eventId, 'panel'));
  await waitFor(() =>
    expect([...phone.client.getObservableQueries()].some((query) => query.getCurrentResult().error)).toBe(
      true,
    ),
  );

  await sandbox.restoreAll();
  setOnline(false);
  setOnline(true);
  await waitFor(() => expect(result.current.isEnabled).toBe(true));
});

test('polls and Q&A that failed to load appear once the user returns to the app', async () => {
  const listeners = jest.spyOn(AppState, 'addEventListener').mock.calls;
  await sandbox.fail('graphql', 500);
  const { result } = await phone.renderHook(() => [
    useLivePollingStatus(eventId, 'panel').isEnabled,
    useLiveQAStatus(eventId, 'panel', ACCESS_POINTS.SESSION_DETAILS) !== undefined,
  ]);
  const countFailures = () =>
    [...phone.client.getObservableQueries()].filter((query) => query.getCurrentResult().error).length;
  await waitFor(() => expect(countFailures()).toBe(2));

  await sandbox.restoreAll();
  act(() => {
    for (const [, report] of listeners) for (const state of ['background', 'active'] as const) report(state);
  });
  await waitFor(() => expect(result.current).toEqual([true, true]));
});
