/*
 * Moves between two tabs and checks when the hook reports and which entity it names. One tab calls
 * the hook with the id from its route parameters, so the test can change the entity without
 * leaving the screen. The metrics function is mocked, and its calls are compared at the end.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { EventContext } from '@/database/eventContext';
import type { EventContextValue } from '@/database/eventDatabase';
import { recordMetric } from '@/services/reporting/metrics';
import { useLogEntity } from './useLogEntity';

jest.mock('@/services/reporting/metrics', () => ({ recordMetric: jest.fn() }));

type Routes = { Session: { id: string }; Schedule: undefined };

function Session({ route }: { route: { params: Routes['Session'] } }) {
  useLogEntity({ session: { id: route.params.id } }, 'View Session Detail Screen');
  return null;
}

const Tabs = createBottomTabNavigator<Routes>();

test('each visit to a screen is reported when it ends, with the entity that the screen showed first', () => {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <EventContext value={{ environment: 'production', eventId: 'E1' } as EventContextValue}>
      <NavigationContainer ref={navigation}>
        <Tabs.Navigator>
          <Tabs.Screen name="Session" component={Session} initialParams={{ id: 'opening' }} />
          <Tabs.Screen name="Schedule">{() => null}</Tabs.Screen>
        </Tabs.Navigator>
      </NavigationContainer>
    </EventContext>,
  );

  // Changes only the parameters of the tab in front. The screen keeps its focus, so nothing may be
  // reported yet.
  act(() => navigation.navigate('Session', { id: 'tasting' }));
  expect(recordMetric).not.toHaveBeenCalled();
  act(() => navigation.navigate('Schedule'));
  // The tab has stayed mounted in the background, so its ref still holds the entity with the id
  // `opening`.
  act(() => navigation.navigate('Session', { id: 'tasting' }));
  // Ends the second visit, which yields the second, identical call.
  screen.unmount();

  const core = { event: { id: 'E1', session: { id: 'opening' } } };
  const call = ['View Session Detail Screen', { environment: 'production', core }, true];
  expect(jest.mocked(recordMetric).mock.calls).toEqual([call, call]);
});
