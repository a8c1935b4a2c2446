import { ApolloProvider } from '@apollo/client/react';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { createTestEvent } from '../../sandbox/testEvent';
import { DigitalBadgeToast } from './DigitalBadgeToast';

const event = createTestEvent();
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

test('leads to the badge, and is not offered again', async () => {
  const openBadge = jest.spyOn(NavigationActions, 'navigateToMeTabDigitalBadge').mockImplementation();
  render(
    <ApolloProvider client={phone.client}>
      <RuntimeConfigProvider config={defaultRuntimeConfig}>
        <DigitalBadgeToast environment={event.environment} eventId={event.id} shouldShowToast />
      </RuntimeConfigProvider>
    </ApolloProvider>,
  );
  await act(async () => fireEvent.press(screen.getByText('View')));
  expect(openBadge).toHaveBeenCalledWith(event.environment, event.id);
  expect(screen.queryByText('Your QR code is available on your profile.')).toBeNull();
  await waitFor(async () =>
    expect(await phone.context.eventDatabase.getDocument('UserData')).toMatchObject({
      isDigitalBadgeToastShowedBefore: true,
    }),
  );
});
