/*
 * Renders two sessions at the same time and checks that two quick presses on their remove buttons
 * remove just one.
 */
import { screen } from '@testing-library/react-native';
import { pressWithTouch } from '@/testing/pressWithTouch';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { MultipleSessionsAndAppointments } from './scheduleCards';

test('a double press removes only one session, although the next one moves under the finger', async () => {
  const onRemove = jest.fn(async () => undefined);
  const time = '2030-05-01T09:00:00Z';
  const sessions = ['Opening', 'Tasting'].map((name) => ({
    id: name,
    name,
    startTime: time,
    endTime: time,
    onPress: jest.fn(),
    onRemove,
  }));
  renderWithTheme(
    <MultipleSessionsAndAppointments title="Now" registeredSessionsAndAppointments={sessions} />,
  );
  // Presses both buttons without waiting in between, as if the second press hit the session that
  // has moved up.
  for (const button of screen.getAllByRole('button', { name: /^Remove/ })) pressWithTouch(button);
  // Waiting for the buttons gives the removal time to settle before its calls are counted.
  await screen.findAllByRole('button', { name: /^Remove/ });
  expect(onRemove).toHaveBeenCalledTimes(1);
});
