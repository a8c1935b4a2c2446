import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';

const phone = setUpPhone(createTestEvent());

let isMalformed: boolean;

function Fragile() {
  if (isMalformed) throw new RangeError('Invalid time value');
  return <Text>Programme</Text>;
}

test.each([
  ['when people try again', async () => fireEvent.press(screen.getByText('Try again'))],
  [
    'when a document changes',
    () => phone.context.eventDatabase.updateDocument('Session', 'opening', { code: 'A' }),
  ],
])('a screen that fails says so, and heals %s', async (_, heal) => {
  // React reports what a boundary has caught.
  jest.spyOn(console, 'error').mockImplementation();
  isMalformed = true;
  await phone.show(Fragile);
  expect(screen.getByText('Try again')).toBeOnTheScreen();

  isMalformed = false;
  await heal();
  expect(await screen.findByText('Programme')).toBeOnTheScreen();
});
