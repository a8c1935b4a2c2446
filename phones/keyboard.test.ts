import type { Node } from './native';
import { setUpApp } from './support/app';
import { openAddress } from './support/navigation';
import { phone } from './support/phone';
import { see, seeById, until } from './support/screen';

setUpApp({ isAppium: true });

/** What a form can be scrolled beyond its end. Only iOS knows a content inset. */
function getRoomBelow({ props, children }: Node): unknown {
  if (phone.system === 'ios') return (props.contentInset as { bottom: number }).bottom;
  return children[0]?.children.at(-1)?.props.height;
}

test('a form gets as much room below its end as the keyboard covers', async () => {
  await see('Find your event');
  await openAddress('/eventdiscovery/any');
  await see('Enter event ID');
  phone.native.sendToApp('keyboardDidShow', { endCoordinates: { screenY: 500, height: 344 } });
  await until(
    'The form has no room',
    async () => getRoomBelow(await seeById('keyboard-aware-scroll-view')) === 344,
  );
});
