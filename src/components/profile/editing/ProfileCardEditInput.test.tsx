import { fireEvent, screen } from '@testing-library/react-native';
import { Form } from 'react-final-form';
import { TextInput } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ProfileCardEditInput } from './ProfileCardEditInput';

jest.mock('../../device/accessibilityFocus');

test('the keyboard’s "Next" moves to the next field, and skips those that are hidden or can’t be edited', () => {
  const focus = jest.spyOn(TextInput.prototype, 'focus');
  renderWithTheme(
    <Form initialValues={{ title: 'Baker' }} onSubmit={jest.fn()}>
      {() => <ProfileCardEditInput isGuest={false} plannerSettings={{ title: { readOnly: true } }} />}
    </Form>,
  );
  fireEvent(screen.getByLabelText('Suffix'), 'submitEditing');
  expect(focus.mock.contexts.map(({ props }) => props.accessibilityLabel)).toEqual(['Company']);
});
