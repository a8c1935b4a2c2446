import { act, cleanupAsync, waitFor } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { navigationRef } from '@/navigation/navigationRef';
import { getLastOpenedEvent, updateLastOpenedEvent } from '@/replication/eventRecords';
import { eventState } from '@/replication/eventState';
import { getEventStateMachine } from '@/replication/eventStateMachine';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { EventReplicator } from './EventReplicator';

const event = createTestEvent();
const phone = setUpPhone(event);

test('a link to an event that could not be opened tries again', async () => {
  const machine = getEventStateMachine(event.id);
  machine.state = eventState.PREVIEW_DOWNLOADED;
  await phone.renderScreen(() => <EventReplicator>{null}</EventReplicator>, {
    params: { eventId: event.id },
  });
  machine.state = eventState.ERRORED;
  await act(async () => navigationRef.setParams({ eventId: event.id }));
  await waitFor(() => expect(machine.state).not.toBe(eventState.ERRORED));
});

test.each<[string, AppStateStatus, string | null]>([
  ['forgets an event that is closed soon after a return to the app', 'active', null],
  ['remembers an event that Android unmounts in the background', 'background', event.id],
])('the app %s', async (_, state, eventId) => {
  await phone.renderScreen(() => <EventReplicator>{null}</EventReplicator>);
  await updateLastOpenedEvent(phone.client, event.environment, event.id);
  AppState.currentState = state;
  const { mock } = jest.spyOn(phone.client, 'mutate');
  await cleanupAsync();
  await Promise.all(mock.results.map(({ value }) => value));
  expect(await getLastOpenedEvent(phone.client)).toMatchObject({ eventId });
});
