import { act, waitFor } from '@testing-library/react-native';
import { navigationRef } from '@/navigation/navigationRef';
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
