/*
 * Submits a form whose service answers with an error for one field, and checks that the error is
 * both shown and announced exactly once.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Field, Form } from 'react-final-form';
import { Pressable } from 'react-native';
import * as accessibility from '@/platform/device/accessibility';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { UnderlinedNumberFormInput } from './formInputs';

test('screen readers announce that the service has rejected a code', async () => {
  // Replaces the real announcement, so that the calls can be counted without a device.
  const announce = jest.spyOn(accessibility, 'announce').mockImplementation();
  renderWithTheme(
    <Form onSubmit={async () => ({ code: 'Incorrect code' })}>
      {({ handleSubmit }) => (
        <>
          <Field<string> name="code">
            {(field) => <UnderlinedNumberFormInput {...field} backgroundColor="white" />}
          </Field>
          <Pressable role="button" onPress={() => handleSubmit()} />
        </>
      )}
    </Form>,
  );
  // The effect also runs on mount, but must stay silent without an error.
  expect(announce).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button'));
  // The submission is asynchronous, so the error appears only after a later render.
  await screen.findByText('Incorrect code');
  expect(announce.mock.calls).toEqual([['Incorrect code']]);
});
