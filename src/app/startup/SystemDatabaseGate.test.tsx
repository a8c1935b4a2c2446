import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { systemDatabase } from '@/database/systemDatabase';
import { UnreadableDatabaseError } from '@/platform/documentDatabase';
import { reportHandledError } from '@/platform/documentDatabase/handledErrors';
import * as app from './MainApp';
import { SystemDatabaseGate } from './SystemDatabaseGate';

// The component itself turns on logging to the console.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});

test('a reset is only offered if the database can’t be read, and another try after other errors', async () => {
  const open = jest.spyOn(systemDatabase, 'open');
  open.mockRejectedValueOnce(new Error('database or disk is full'));
  open.mockRejectedValueOnce(new UnreadableDatabaseError('zizaziVizeri', 'malformed'));
  render(<SystemDatabaseGate launchOptions={{}} />);

  fireEvent.press(await screen.findByTestId('startup-retry'));
  await screen.findByTestId('reset-button');
  expect(screen.queryByTestId('startup-retry')).not.toBeOnTheScreen();
});

test('a running app is interrupted for a reset if the database is damaged, but not if the disk is full', async () => {
  jest.spyOn(systemDatabase, 'open').mockResolvedValue();
  const draw = jest.spyOn(app, 'MainApp').mockReturnValue(<View />);
  const check = jest.spyOn(systemDatabase, 'check');
  check.mockRejectedValueOnce(new Error('database or disk is full'));
  check.mockRejectedValueOnce(new UnreadableDatabaseError('zizaziVizeri', 'malformed'));
  render(<SystemDatabaseGate launchOptions={{}} />);
  await waitFor(() => expect(draw).toHaveBeenCalled());

  await act(async () => reportHandledError('An index could not be written', new Error()));
  expect(screen.queryByTestId('startup-retry')).not.toBeOnTheScreen();
  await act(async () => reportHandledError('A database contains corrupted data', new Error()));
  expect(screen.getByTestId('reset-button')).toBeOnTheScreen();
});
