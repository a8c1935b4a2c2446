import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Loadable } from '@/services/loadable';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { useBlockContext } from '../blocks/BlockContext';
import { Block, Blocks } from '../blocks/Blocks';
import { CollapsibleScrollView } from '../collapsible/CollapsibleScrollView';
import { ContactListScreen } from '../contacts/ContactListScreen';
import { HeaderSearchBar } from '../headerParts/HeaderSearchBar';
import { AnimatedScreen } from './AnimatedScreen';
import { LoadableScreen } from './LoadableScreen';

const Stack = createNativeStackNavigator();

const onRoute = (element: ReactElement) => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="First">{() => element}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

const searchField = () => screen.getByPlaceholderText('Name');

test('text in a header’s search field survives all states of the screen, and a change of the header’s height', () => {
  const search = <HeaderSearchBar inputProps={{ textInput: { placeholder: 'Name' } }} />;
  const draw = (state: Loadable<string>, subtitle?: string) => (
    <LoadableScreen state={state} title="People" subtitle={subtitle} footer={{ footerComp: search }}>
      {(name, { headerHeight }) => <Text>{`${name} at ${headerHeight}`}</Text>}
    </LoadableScreen>
  );
  renderWithTheme(draw({ is: 'loading' }));
  expect(screen.getByTestId('loading-state')).toHaveStyle({ marginTop: 151 });
  fireEvent.changeText(searchField(), 'Ad');

  const retry = jest.fn();
  screen.rerender(draw({ is: 'failed', error: new Error('disk I/O error'), retry }));
  fireEvent.press(screen.getByTestId('error-state-action-button'));
  expect(retry).toHaveBeenCalledTimes(1);

  screen.rerender(draw({ is: 'ready', value: 'Ada' }, 'One found'));
  expect(screen.getByText('Ada at 203')).toBeOnTheScreen();
  expect(searchField()).toHaveDisplayValue('Ad');
});

test('when the header’s height changes, the list only changes its padding', () => {
  renderWithTheme(<CollapsibleScrollView headerHeight={80} />);
  for (const headerHeight of [0, 132]) {
    screen.rerender(<CollapsibleScrollView headerHeight={headerHeight} />);
    const list = screen.getByTestId('screen-body');
    expect(list).toHaveStyle({ marginTop: 0 });
    expect(StyleSheet.flatten(list.props.contentContainerStyle).paddingTop).toBe(headerHeight);
  }
});

function Color() {
  const { blockColorKey } = useBlockContext();
  return <Text testID="color">{blockColorKey}</Text>;
}

test('blocks take the event’s colors in turn, and blocks that are left out are not counted', () => {
  renderWithTheme(
    onRoute(
      <AnimatedScreen>
        {(bindings) => (
          <Blocks headerBindings={bindings}>
            {[0, 1, 2, 3, 4, 5, 6].map(
              (key) =>
                key !== 2 && (
                  <Block key={key}>
                    <Color />
                  </Block>
                ),
            )}
          </Blocks>
        )}
      </AnimatedScreen>,
    ),
  );
  const colors = screen.getAllByTestId('color').map(({ props }) => props.children);
  expect(colors).toEqual(['primary', 'mood', 'background', 'mood', 'secondary', 'mood']);
});

test('a contact list keeps its search field while loading, and closing the field clears the search', async () => {
  const onSearch = jest.fn();
  const draw = (state: { loading?: boolean; error?: boolean; searchTerm?: string; answeredTerm?: string }) =>
    onRoute(
      <ContactListScreen
        testID="people"
        loading={false}
        sortMenuItems={[]}
        selectedSortMenuItem=""
        searchPlaceholder="Name"
        noDataHeaderText="Nobody yet"
        noDataBodyText="Come back later"
        onSearch={onSearch}
        {...state}
      />,
    );
  renderWithTheme(draw({ error: true }));
  expect(screen.getByTestId('people-search-button')).toBeDisabled();
  screen.rerender(draw({}));
  expect(screen.getByText('Nobody yet')).toBeOnTheScreen();

  fireEvent.press(screen.getByTestId('people-search-button'));
  fireEvent.changeText(searchField(), 'Ad');
  await waitFor(() => expect(onSearch).toHaveBeenLastCalledWith('Ad'));
  expect(screen.getByTestId('people-no-results')).toBeOnTheScreen();
  screen.rerender(draw({ searchTerm: 'Ada', answeredTerm: 'Ad' }));
  expect(screen.getByText(/results for "Ad"/)).toBeOnTheScreen();
  screen.rerender(draw({ loading: true }));
  expect(searchField()).toHaveDisplayValue('Ad');

  fireEvent.press(screen.getByTestId('search-input-closeButton'));
  expect(onSearch).toHaveBeenLastCalledWith('');
  expect(screen.getByTestId('people-search-button')).toBeEnabled();
});
