import { screen } from '@testing-library/react-native';
import { BackHandler, type HardwareBackPressEvent } from 'react-native';
import { showThemed } from '@/testing/showThemed';
import { ConfirmationModal } from './ConfirmationModal';

test.each([
  ['closes a question over its own screen', { onDismiss: true }, { isClosed: true, isAnswered: true }],
  ['waits for what is under way', { onDismiss: true, loading: true }, { isClosed: false, isAnswered: true }],
  ['leaves one with its own route to the phone', {}, { isClosed: false, isAnswered: false }],
])(
  'the back button %s',
  (_, { onDismiss, loading }: { onDismiss?: boolean; loading?: boolean }, expected) => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    const close = jest.fn();
    showThemed(
      <ConfirmationModal
        headerText="Log out?"
        options={[{ label: 'Cancel' }, { label: 'Log out', loading }]}
        onDismiss={onDismiss ? close : undefined}
      />,
    );
    expect(screen.getByText('Log out?')).toBeOnTheScreen();
    const isAnswered = listen.mock.lastCall?.[1]({} as HardwareBackPressEvent);
    expect({ isClosed: close.mock.calls.length > 0, isAnswered }).toEqual(expected);
  },
);
