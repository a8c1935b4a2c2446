import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer, type RouteProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { track } from '@/account/analytics/track';
import { EventContext } from '@/database/eventContext';
import { LocaleProvider } from '@/localization/localeContext';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { createTestEvent } from '../../../sandbox/testEvent';
import { TimezoneBanner } from './TimezoneBanner';

jest.mock('@/account/analytics/track', () => ({ track: jest.fn() }));

type Routes = { Sessions: undefined; ModalContent: { modalContent: ReactNode } };
const Stack = createNativeStackNavigator<Routes>();
const ModalContent = ({ route }: { route: RouteProp<Routes, 'ModalContent'> }) => route.params.modalContent;

const { id: eventId, ...event } = createTestEvent();
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone({ id: eventId, ...event });
});

afterAll(() => phone.switchOff());

const showBanner = (banner: ReactNode, timezoneName?: string) =>
  render(
    <ApolloProvider client={phone.client}>
      <EventContext value={phone.context}>
        <LocaleProvider
          canAdjustTimezone
          eventTimezone="Asia/Tokyo"
          timezonePreference="UNSET"
          longTimezoneLabel={timezoneName}
        >
          <RuntimeConfigProvider config={defaultRuntimeConfig}>
            <NavigationContainer>
              <Stack.Navigator>
                <Stack.Screen name="Sessions">{() => banner}</Stack.Screen>
                <Stack.Screen name="ModalContent" component={ModalContent} />
              </Stack.Navigator>
            </NavigationContainer>
          </RuntimeConfigProvider>
        </LocaleProvider>
      </EventContext>
    </ApolloProvider>,
  );

test("people change to their device's time zone, and keep the filters that don't depend on it", async () => {
  // The question travels in the parameters of its route, where the library would rather have plain values.
  jest.spyOn(console, 'warn').mockImplementation();
  const category = [{ id: 'c1', text: 'Talks' }];
  await phone.context.eventDatabase.updateDocument('UserData', eventId, {
    activeScheduleFilters: { time: ['morning'], date: ['2030-05-01'], category },
  });
  showBanner(<TimezoneBanner />, 'Tokyo time');
  expect(screen.getByText('Viewing in Tokyo time')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Adjust'));
  expect(screen.getByTestId('event-timezone-radio-button')).toBeChecked();
  fireEvent.press(screen.getByTestId('device-timezone-radio-button'));
  const button = screen.getByTestId('time-zone-adjust-button');
  fireEvent.press(button);
  fireEvent.press(button);

  await waitFor(async () =>
    expect(await phone.context.eventDatabase.getDocument('UserData', eventId)).toMatchObject({
      timezoneDisplayPreference: 'device',
      activeScheduleFilters: { time: [], date: [], category },
    }),
  );
  expect(screen.queryByText('Adjust time zone?')).toBeNull();
  expect(jest.mocked(track).mock.calls).toEqual([
    [{ id: 'timezone_adjust_device_timezone', event_id: eventId }, eventId],
  ]);
});

test('a screen may only say which time zone it uses, by whatever name it has', () => {
  showBanner(<TimezoneBanner disableTimezoneAdjust />);
  expect(screen.getByText('Viewing in Japan Standard Time')).toBeOnTheScreen();
  expect(screen.queryByText('Adjust')).toBeNull();
});
