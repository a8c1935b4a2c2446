import type { Node } from './nativeFakes';
import { setUpApp } from './support/app';
import { openPath } from './support/navigation';
import { phone } from './support/phone';
import { findByTestId, findByText, waitForResult } from './support/screen';

setUpApp({ isAppium: true });

/**
 * Returns how far a form can be scrolled beyond its end: the content inset on iOS, the height of a spacer on Android,
 * which has no insets.
 */
function getBottomInset({ props, children }: Node): unknown {
  if (phone.system === 'ios') return (props.contentInset as { bottom: number }).bottom;
  return children[0]?.children.at(-1)?.props.height;
}

test('while the keyboard is open, a form can be scrolled further by the height of the keyboard', async () => {
  await findByText('Find your event');
  await openPath('/eventdiscovery/any');
  await findByText('Enter event ID');
  phone.native.emitDeviceEvent('keyboardDidShow', { endCoordinates: { screenY: 500, height: 344 } });
  await waitForResult(
    'The form has no room',
    async () => getBottomInset(await findByTestId('keyboard-aware-scroll-view')) === 344,
  );
});
