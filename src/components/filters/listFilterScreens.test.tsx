/*
 * Renders the checkbox page with its real selection state and checks what its callbacks receive.
 * The first test stays on one page and drives the shared limit of 30. The second puts the page
 * into a native stack, because going back needs a screen to return to.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { CheckboxFilterScreen } from './listFilterScreens';

test('with 28 values selected on other pages, only two more can be selected', () => {
  const options = ['Red', 'Green', 'Blue'].map((text) => ({ id: text, text }));
  const onViewResults = jest.fn();
  renderWithTheme(
    <CheckboxFilterScreen
      options={options}
      initialSelections={[]}
      filterCount={28}
      viewResultsLabel="Schedule-Filters-Modal-Button"
      onViewResults={onViewResults}
      onClose={jest.fn()}
    />,
  );
  // Green and Red raise the total from 28 to 30, so the first press on Blue has no effect. The
  // second press on Green deselects it, which leaves 29 and lets Blue in.
  for (const text of ['Green', 'Red', 'Blue', 'Green', 'Blue']) fireEvent.press(screen.getByText(text));
  fireEvent.press(screen.getByText('View sessions'));
  expect(onViewResults).toHaveBeenCalledWith([options[0], options[2]]);
});

const navigation = createNavigationContainerRef<{ Menu: undefined; Group: undefined }>();
const Stack = createNativeStackNavigator<{ Menu: undefined; Group: undefined }>();

// Both ways must give the same result, although the gesture never touches the button.
test.each([
  ['its back button', () => fireEvent.press(screen.getByText('All filters'))],
  ["the phone's back gesture", () => act(() => navigation.goBack())],
])('leaving a group of filters by %s passes on the selection', (_, goBack) => {
  const backToAllFilters = jest.fn();
  renderWithTheme(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Menu">{() => null}</Stack.Screen>
        <Stack.Screen name="Group">
          {() => (
            <CheckboxFilterScreen
              options={[{ id: 'red', text: 'Red' }]}
              initialSelections={[]}
              viewResultsLabel="Schedule-Filters-Modal-Button"
              backToAllFilters={backToAllFilters}
              onViewResults={jest.fn()}
              onClose={jest.fn()}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Menu is the initial route, so Group must be opened on top of it first.
  act(() => navigation.navigate('Group'));
  fireEvent.press(screen.getByText('Red'));
  goBack();
  // The nested brackets are the list of calls, the arguments of the single call, and the
  // selection. A second call would fail here.
  expect(backToAllFilters.mock.calls).toEqual([[[{ id: 'red', text: 'Red' }]]]);
  expect(navigation.getCurrentRoute()?.name).toBe('Menu');
});
