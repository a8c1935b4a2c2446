import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardCompatibleView } from 'stream-chat-expo';
import { operatingSystem } from '@/platform/device/operatingSystem';

type Properties = ConstructorParameters<typeof KeyboardCompatibleView>[0];

/**
 * Keeps the input above the keyboard. The kit's own view hears only of changes, while it is shown and the app is in
 * front: not of a keyboard that is open already, nor of one that has gone meanwhile. On iOS it hears only when a keyboard
 * sets out, and one that leaves with the screen before has done that.
 */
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

/** From the top of the window to a chat below a usual header. Android's lower inset depends on its buttons. */
export function useKeyboardVerticalOffset(): number {
  const { top, bottom } = useSafeAreaInsets();
  return operatingSystem === 'android' ? 80 + top : 94 + bottom;
}
