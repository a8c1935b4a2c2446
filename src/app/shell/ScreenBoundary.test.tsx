import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { navigate } from '@/navigation/navigationRef';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';

const phone = setUpPhone(createTestEvent());

let isMalformed: boolean;

function Fragile() {
  if (isMalformed) throw new RangeError('Invalid time value');
  return <Text>Programme</Text>;
}

test.each([
  ['when the user tries again', async () => fireEvent.press(screen.getByText('Try again'))],
  [
    'when a document changes',
    () => phone.context.eventDatabase.updateDocument('Session', 'opening', { code: 'A' }),
  ],
])('a screen that fails to render shows an error, and recovers %s', async (_, heal) => {
  // React logs errors that a boundary has caught.
  jest.spyOn(console, 'error').mockImplementation();
  isMalformed = true;
  await phone.renderScreen(Fragile);
  expect(screen.getByText('Try again')).toBeOnTheScreen();

  isMalformed = false;
  await heal();
  expect(await screen.findByText('Programme')).toBeOnTheScreen();
});

function Page() {
  const [isUnfolded, setIsUnfolded] = useState(false);
  return <Text onPress={() => setIsUnfolded(true)}>{isUnfolded ? 'Unfolded' : 'Folded'}</Text>;
}

test('another page on the same route starts without the state of the first', async () => {
  await phone.renderScreen(Page, { route: 'CustomPage', params: { customPageId: 'faq' } });
  fireEvent.press(screen.getByText('Folded'));
  await act(async () => navigate('CustomPage', { customPageId: 'faq', backToHome: false }));
  expect(screen.getByText('Unfolded')).toBeOnTheScreen();
  await act(async () => navigate('CustomPage', { customPageId: 'travel' }));
  expect(screen.getByText('Folded')).toBeOnTheScreen();
});
