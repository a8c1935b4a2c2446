import { fireEvent, screen } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../../sandbox/testEvent';
import { CustomTerms } from './CustomTerms';

const phone = setUpPhone(createTestEvent());

const Terms = () => (
  <CustomTerms
    title="Rules"
    body="Be kind."
    declineLabel="Decline"
    acceptLabel="Accept"
    isOffline={false}
    onDecline={() => undefined}
    onAccept={async () => undefined}
  />
);

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByText('Be kind.'), {
    nativeEvent: {
      contentOffset: { y },
      layoutMeasurement: { height: 600 },
      contentSize: { height: 2000.4 },
    },
  });

test('long terms can be accepted once the user has scrolled to the end', async () => {
  await phone.renderScreen(Terms);
  const accept = await screen.findByRole('button', { name: 'Accept' });
  scrollTo(900);
  expect(accept).toBeDisabled();
  scrollTo(1400);
  scrollTo(0);
  expect(accept).toBeEnabled();
});
