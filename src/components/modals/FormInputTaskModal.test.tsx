import { screen, within } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { FormInputTaskModal } from './FormInputTaskModal';

test('whoever asks sees that their name will show, however far the text scrolls', () => {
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
