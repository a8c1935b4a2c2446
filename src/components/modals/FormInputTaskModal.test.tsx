import { screen, within } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { FormInputTaskModal } from './FormInputTaskModal';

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
