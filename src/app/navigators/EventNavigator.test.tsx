import { act, screen, waitFor } from '@testing-library/react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import { eventState } from '@/replication/eventState';
import { forgetEventStateMachine, getEventStateMachine } from '@/replication/eventStateMachine';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { EventNavigator } from './EventNavigator';

const event = createTestEvent();
const phone = setUpPhone(event);

test('a page that a link has opened leads back, also if the event had to be loaded first', async () => {
  forgetEventStateMachine(event.id);
  const speakers = { screen: 'SpeakerListScreen', initial: false };
  await phone.show(EventNavigator, { route: 'EventNavigator', params: { screen: 'More', params: speakers } });
  expect(screen.queryByTestId('more-tab')).toBeNull();
  act(() => Object.assign(getEventStateMachine(event.id), { state: eventState.IDLE }).setData({}));
  await screen.findByTestId('more-tab');
  act(NavigationActions.goBack);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('MoreScreen'));
});
