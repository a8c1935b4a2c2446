import { operatingSystem } from '@/platform/device/operatingSystem';

interface KeyPress {
  key: string;
  preventDefault: () => void;
}

/** In browsers the space bar presses more than buttons; without this it would only scroll the page. */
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
