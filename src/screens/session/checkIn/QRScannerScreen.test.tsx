/*
 * Checks what the scanner's screen offers for each of two camera problems, with the real scanner
 * replaced by a mock that reports one as soon as it mounts.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { QRScannerScreen } from './QRScannerScreen';

/**
 * Jest lets a mock factory use an outer variable only if its name starts with `mock`. The object
 * is read on mounting, so changing `problem` affects the next render.
 */
const mockCamera = { problem: 'refused' };
jest.mock('@/platform/images/QRScanner', () => ({
  QRScanner({ onUnavailable }: { onUnavailable: (problem: string) => void }) {
    const { useEffect } = jest.requireActual<typeof import('react')>('react');
    useEffect(() => onUnavailable(mockCamera.problem), [onUnavailable]);
    return null;
  },
}));

test('a button opens the settings if camera access was refused, but not if there is no camera', () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const closeScanner = jest.fn();
  const scanner = <QRScannerScreen closeScanner={closeScanner} onQRCodeScan={jest.fn()} />;
  renderWithTheme(scanner);
  fireEvent.press(screen.getByText('Open settings'));
  expect(openSettings).toHaveBeenCalled();
  expect(closeScanner).toHaveBeenCalled();
  // Ends the first screen, whose state still holds the refusal.
  screen.unmount();

  mockCamera.problem = 'missing';
  renderWithTheme(scanner);
  expect(screen.getByRole('alert')).toBeOnTheScreen();
  expect(screen.queryByText('Open settings')).toBeNull();
});
