// Patch for stream-chat-expo 9. Its `KeyboardCompatibleView` keeps the input above the keyboard, but learns of the
// keyboard only from events that arrive while it is mounted and the app is active. It misses a keyboard that is already
// open, and one that closes while the app is in the background. On iOS it also misses one that started to close before
// the chat opened. Remove when the view reads the keyboard's current position as soon as it starts to listen.
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardCompatibleView } from 'stream-chat-expo';
import { operatingSystem } from '@/platform/device/operatingSystem';

type Properties = ConstructorParameters<typeof KeyboardCompatibleView>[0];

/** A `KeyboardCompatibleView` that also reads the current position of the keyboard whenever it starts to listen. */
export class ChatKeyboardView extends KeyboardCompatibleView {
  constructor(properties: Properties) {
    super(properties);
    const listen = this.setKeyboardListeners;
    this.setKeyboardListeners = () => {
      listen();
      this._subscriptions.push(
        Keyboard.addListener('keyboardDidHide', this._onKeyboardHide),
        Keyboard.addListener('keyboardDidShow', this._onKeyboardChange),
      );
      const endCoordinates = Keyboard.isVisible() && Keyboard.metrics();
      this._keyboardEvent = endCoordinates ? { duration: 0, easing: 'keyboard', endCoordinates } : null;
      void this._updateBottomIfNecessary();
    };
  }
}

/**
 * Returns the distance from the top of the window to a chat below a header of the usual height, in points. On Android
 * it leaves out the bottom inset, which depends on the navigation buttons.
 */
export function useKeyboardVerticalOffset(): number {
  const { top, bottom } = useSafeAreaInsets();
  return operatingSystem === 'android' ? 80 + top : 94 + bottom;
}
