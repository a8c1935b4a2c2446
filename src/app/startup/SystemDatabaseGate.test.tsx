import { fireEvent, render, screen } from '@testing-library/react-native';
import { systemDatabase } from '@/database/systemDatabase';
import { UnreadableDatabaseError } from '@/platform/documents';
import { SystemDatabaseGate } from './SystemDatabaseGate';

test('only a database that can’t be read is offered for a reset, anything else for another try', async () => {
  // The gate itself turns the log on.
  jest.spyOn(console, 'error').mockImplementation();
  const open = jest.spyOn(systemDatabase, 'open');
  open.mockRejectedValueOnce(new Error('database or disk is full'));
  open.mockRejectedValueOnce(new UnreadableDatabaseError('zizaziVizeri', 'malformed'));
  render(<SystemDatabaseGate launchOptions={{}} />);

  fireEvent.press(await screen.findByTestId('startup-retry'));
  await screen.findByTestId('reset-button');
  expect(screen.queryByTestId('startup-retry')).not.toBeOnTheScreen();
});
