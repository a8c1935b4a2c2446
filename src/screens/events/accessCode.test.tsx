import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import { getEventRecord, setEventRecord } from '@/replication/eventRecords';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { isAccessCodeValid } from './accessCode';
import { EventAccessCodeScreen } from './EventAccessCodeScreen';

const event = createTestEvent({ access: { isLoginRequired: false, accessCode: 'MOCHA' } });
const { environment, id } = event;
const phone = setUpPhone(event);

beforeEach(() => setEventRecord(phone.client, environment, id, { accessCode: '' }));

test.each([
  ['the event’s own code', ' MOCHA ', id, 'MOCHA'],
  ['a word of the event’s title', 'Society', id, ''],
  ['the code of another event', 'MOCHA', 'other', ''],
])('only the event’s own access code is accepted and saved: %s', async (_case, code, eventId, kept) => {
  expect(await isAccessCodeValid(phone.client, environment, eventId, code)).toBe(kept !== '');
  expect(await getEventRecord(phone.client, environment, eventId)).toMatchObject({ accessCode: kept });
});

const Stack = createNativeStackNavigator();
const Directory = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="Events">{() => null}</Stack.Screen>
    <Stack.Screen name="EventAccessCode" component={EventAccessCodeScreen} />
  </Stack.Navigator>
);

test('the event opens above the list of events, so that the back button does not lead to its code', async () => {
  const openEvent = jest.spyOn(NavigationActions, 'openEvent').mockImplementation();
  await phone.renderScreen(Directory);
  act(() => navigationRef.navigate('EventAccessCode', { environment, eventId: id }));
  fireEvent.changeText(screen.getByTestId(/input/), 'MOCHA');
  fireEvent(screen.getByTestId(/input/), 'submitEditing');
  await waitFor(() => expect(openEvent).toHaveBeenCalledWith(environment, id));
  expect(navigationRef.getCurrentRoute()?.name).toBe('Events');
});
