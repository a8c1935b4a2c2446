import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { FormInputTaskModal } from './FormInputTaskModal';

jest.unmock('@/components/textInputs/usePressAfterAutocorrection');

test('the notice that the asker’s name will show stays visible while the text scrolls', () => {
  const notice = 'Your name will show up as Ada Moreno';
  const states = { accessibilityLabelSelected: 'Selected.', accessibilityLabelUnselected: 'Not selected.' };
  const button = { label: 'Submit', onPress: jest.fn() };
  renderWithTheme(
    <FormInputTaskModal
      checkBox={{ label: 'Ask anonymously', instructional: notice, ...states }}
      submitButton={button}
      cancelButton={{ ...button, label: 'Cancel' }}
    />,
  );
  expect(screen.getByText(notice)).toBeOnTheScreen();
  expect(within(screen.UNSAFE_getByType(ScrollView)).queryByText(notice)).not.toBeOnTheScreen();
});

test('a word that iOS corrects when Submit is pressed is submitted corrected, and only once', () => {
  jest.useFakeTimers();
  const submit = jest.fn();
  renderWithTheme(
    <FormInputTaskModal
      textInput={{ value: 'Meet at teh' }}
      submitButton={{ label: 'Submit', onPress: submit }}
      cancelButton={{ label: 'Cancel', onPress: jest.fn() }}
    />,
  );
  fireEvent.press(screen.getByText('Submit'));
  fireEvent.changeText(screen.getByDisplayValue('Meet at teh'), 'Meet at the');
  fireEvent.press(screen.getByText('Submit'));
  act(() => jest.runAllTimers());
  expect(submit.mock.calls).toEqual([[{ textInputValue: 'Meet at the', checkBoxValue: false }]]);
});
