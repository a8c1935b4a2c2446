import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import * as accessibility from '@/platform/device/accessibility';
import { setNetworkState } from '@/platform/network/networkState.node';
import * as eventActions from '@/replication/eventActions';
import { getEventRecord, setEventRecord } from '@/replication/eventRecords';
import { getEventStateMachine } from '@/replication/eventStateMachine';
import { holdResponse } from '@/testing/holdResponse';
import { setUpPhone } from '@/testing/setUpPhone';
import { watchBackButton } from '@/testing/watchBackButton';
import { createTestEvent } from '../../../sandbox/testEvent';
import { EventSearchScreen } from './EventSearchScreen';
import { eventsTestIds } from './testIds';
import { useListedEvents } from './useListedEvents';

const event = createTestEvent({ access: { isLoginRequired: false, accessCode: 'MOCHA' } });
const { environment, id } = event;
const phone = setUpPhone(event);

beforeEach(() => setEventRecord(phone.client, environment, id, { accessCode: '' }));

test('an interrupted download that can’t be continued shows an error and disappears from the list', async () => {
  // `isOpenable` is left from an earlier download, and must have no effect when the service refuses this one.
  getEventStateMachine(id).setData((data) => ({ ...data, isOpenable: true }));
  await setEventRecord(phone.client, environment, id, { downloadStatus: 'DOWNLOADING_EVENT' });
  await phone.renderScreen(EventSearchScreen);
  // The sandbox refuses the download, since the phone has no access code.
  fireEvent.press(await screen.findByTestId(eventsTestIds.DOWNLOAD_BUTTON));
  expect(await screen.findByText(/couldn't be downloaded/)).toBeOnTheScreen();
  expect(screen.queryByText('Open event')).toBeNull();
  expect(await screen.findByTestId('help-text-title', { includeHiddenElements: true })).toBeOnTheScreen();
});

test('an event can be opened even if its download fails because of invalid documents', async () => {
  const openEvent = jest.spyOn(NavigationActions, 'openEvent').mockImplementation();
  jest.spyOn(eventActions, 'downloadEvent').mockImplementationOnce(async () => {
    getEventStateMachine(id).setData((data) => ({ ...data, isOpenable: true }));
    throw new Error('The gateway can’t read some documents');
  });
  await setEventRecord(phone.client, environment, id, { downloadStatus: 'DOWNLOADING_EVENT' });
  await phone.renderScreen(EventSearchScreen);
  fireEvent.press(await screen.findByTestId(eventsTestIds.DOWNLOAD_BUTTON));
  fireEvent.press(await screen.findByText('Open event'));
  expect(openEvent).toHaveBeenCalledWith(environment, id);
});

test('the download button continues an interrupted download, and VoiceOver announces both steps', async () => {
  const announce = jest.spyOn(accessibility, 'announce');
  await setEventRecord(phone.client, environment, id, {
    downloadStatus: 'DOWNLOADING_EVENT',
    accessCode: 'MOCHA',
  });
  await phone.renderScreen(EventSearchScreen);
  fireEvent.press(await screen.findByTestId(eventsTestIds.DOWNLOAD_BUTTON));
  expect(await screen.findByTestId(eventsTestIds.DOWNLOADED_EVENT_CARD)).toBeOnTheScreen();
  expect(announce.mock.calls).toEqual([['Loading...'], ['Open event']]);
});

test.each([
  ['is cancelled', () => fireEvent.press(screen.getByTestId(eventsTestIds.DELETE_ALERT_CANCEL))],
  ['is closed by the phone’s back button', () => act(() => navigationRef.goBack())],
])('the event is kept if the deletion is still waiting and %s', async (_how, leave) => {
  await setEventRecord(phone.client, environment, id, { downloadStatus: 'DOWNLOADED' });
  const machine = getEventStateMachine(id);
  machine.state = 'downloaded';
  await phone.renderScreen(EventSearchScreen);
  const bin = await screen.findByTestId(/delete-event-button/);
  const answer = holdResponse('deviceId');
  phone.sandbox.faults.set('sync-sessions', { status: 503 });
  machine.runTransition('startContinuous', { client: phone.client, environment, eventId: id });

  fireEvent.press(bin);
  fireEvent.press(await screen.findByTestId(eventsTestIds.DELETE_ALERT_OK));
  await answer.isHeld();
  leave();
  await answer.deliver();
  await act(() => machine.waitForTransition());
  expect(await getEventRecord(phone.client, environment, id)).toMatchObject({ downloadStatus: 'DOWNLOADED' });
});

test('a failed search is repeated when the user submits it again, and the back button ends it', async () => {
  const pressBack = watchBackButton();
  await phone.renderScreen(EventSearchScreen);
  const field = await screen.findByTestId(eventsTestIds.SEARCH_INPUT);
  phone.sandbox.faults.set('event-search', { status: 503 });
  fireEvent.changeText(field, 'Society');
  fireEvent(field, 'submitEditing');
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();

  phone.sandbox.faults.restoreAll();
  fireEvent(field, 'submitEditing');
  expect(await screen.findByTestId(eventsTestIds.EVENT_CARD)).toBeOnTheScreen();
  expect([await pressBack(), await pressBack()]).toEqual([true, false]);
  expect(field).toHaveDisplayValue('');
});

test('a branded app that was started offline loads its events once it is online', async () => {
  phone.sandbox.faults.set('event-search', { status: 503 });
  setNetworkState({ isInternetReachable: false });
  const { result } = await phone.renderHook(() => useListedEvents(false, false));
  await expect(result.current.refetchEvents()).rejects.toThrow();
  expect(result.current.hasHiddenEvents).toBe(false);

  phone.sandbox.faults.restoreAll();
  act(() => setNetworkState({ isInternetReachable: true }));
  await waitFor(() => expect(result.current.hasHiddenEvents).toBe(true));
});

test('a branded app keeps its list when the user returns from an event while the service is down', async () => {
  const open = () => phone.renderHook(() => useListedEvents(false, false));
  const before = await open();
  await waitFor(() => expect(before.result.current.hasHiddenEvents).toBe(true));
  await screen.unmountAsync();
  phone.sandbox.faults.set('event-search', { status: 503 });
  const after = await open();
  expect(after.result.current.hasHiddenEvents).toBe(true);
});
