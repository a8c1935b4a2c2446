import { fireEvent, screen } from '@testing-library/react-native';
import { showThemed } from '@/testing/showThemed';
import { CheckboxFilterScreen } from './listFilterScreens';

test('with 28 values chosen elsewhere, two more can be chosen', () => {
  const options = ['Red', 'Green', 'Blue'].map((text) => ({ id: text, text }));
  const onViewResults = jest.fn();
  showThemed(
    <CheckboxFilterScreen
      options={options}
      initialSelections={[]}
      filterCount={28}
      viewResultsLabel="Schedule-Filters-Modal-Button"
      onViewResults={onViewResults}
      onClose={jest.fn()}
    />,
  );
  for (const text of ['Green', 'Red', 'Blue', 'Green', 'Blue']) fireEvent.press(screen.getByText(text));
  fireEvent.press(screen.getByText('View sessions'));
  expect(onViewResults).toHaveBeenCalledWith([options[0], options[2]]);
});
