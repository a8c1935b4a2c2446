import { operatingSystem } from '@/platform/device/operatingSystem';

interface KeyPress {
  key: string;
  preventDefault: () => void;
}

/**
 * Returns the key handler with which the space bar presses a check box or a radio button in browsers.
 * react-native-web 0.21 only does that for buttons, and the page would scroll instead.
 */
export const pressOnSpace = (press: () => void) =>
  operatingSystem === 'web'
    ? {
        onKeyDown: (event: KeyPress) => {
          if (event.key !== ' ') return;
          event.preventDefault();
          press();
        },
      }
    : undefined;
