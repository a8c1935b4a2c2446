import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { systemDatabase } from '@/database/systemDatabase';
import { UnreadableDatabaseError } from '@/platform/documentDatabase';
import { reportHandledError } from '@/platform/documentDatabase/handledErrors';
import * as app from './MainApp';
import { SystemDatabaseGate } from './SystemDatabaseGate';

// The gate itself turns the log on.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});

test('only a database that can’t be read is offered for a reset, anything else for another try', async () => {
  const open = jest.spyOn(systemDatabase, 'open');
  open.mockRejectedValueOnce(new Error('database or disk is full'));
  open.mockRejectedValueOnce(new UnreadableDatabaseError('zizaziVizeri', 'malformed'));
  render(<SystemDatabaseGate launchOptions={{}} />);

  fireEvent.press(await screen.findByTestId('startup-retry'));
  await screen.findByTestId('reset-button');
  expect(screen.queryByTestId('startup-retry')).not.toBeOnTheScreen();
});

test('only damage ends the running app for a reset, not a disk that is full for the moment', async () => {
  jest.spyOn(systemDatabase, 'open').mockResolvedValue();
  const draw = jest.spyOn(app, 'MainApp').mockReturnValue(<View />);
  const check = jest.spyOn(systemDatabase, 'check');
  check.mockRejectedValueOnce(new Error('database or disk is full'));
  check.mockRejectedValueOnce(new UnreadableDatabaseError('zizaziVizeri', 'malformed'));
  render(<SystemDatabaseGate launchOptions={{}} />);
  await waitFor(() => expect(draw).toHaveBeenCalled());

  await act(async () => reportHandledError('An index could not be written', new Error()));
  expect(screen.queryByTestId('startup-retry')).not.toBeOnTheScreen();
  await act(async () =>
    reportHandledError('A database goes on with what can still be read of it', new Error()),
  );
  expect(screen.getByTestId('reset-button')).toBeOnTheScreen();
});
