// The steps that lead into an event and to a login. Only this module knows the screens on the way.
import { fireEvent, screen, waitFor } from '@testing-library/react-native/pure';
import { eventsTestIds } from '@/screens/events/testIds';
import { loginTestIds } from '@/screens/login/testIds';
import { sandbox } from './sandbox';

export const see = (text: string | RegExp) => screen.findAllByText(text);

export async function press(name: string): Promise<void> {
  const [button] = await screen.findAllByRole('button', { name: new RegExp(name), disabled: false });
  if (button) fireEvent.press(button);
}

export const pressById = async (testId: string) => fireEvent.press(await screen.findByTestId(testId));

const fill = async (testId: string, text: string) =>
  fireEvent.changeText(await screen.findByTestId(testId), text);

export const openTab = (name: 'home' | 'schedule' | 'community' | 'profile' | 'more') =>
  pressById(`${name}-tab`);

export async function openEvent(title: string): Promise<void> {
  await fill(eventsTestIds.SEARCH_INPUT, title);
  await press('Download event');
  await press('Open event');
  await openTab('home');
}

export async function logIn(firstName: string, lastName: string, email: string): Promise<void> {
  await openTab('profile');
  await press('Log in');
  await fill(loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX, firstName);
  await fill(loginTestIds.NAME_CHALLENGE_LAST_NAME_TEXT_BOX, lastName);
  await fill(loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX, email);
  await press('Tap to continue');
  await screen.findByTestId(loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX);
  await fill(loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX, await sandbox.readLoginCode(email));
  await press('Tap to verify code');
  await agree();
}

/** What the Fernlight Forum asks at somebody's first login. */
async function agree(): Promise<void> {
  const page = { width: 390, height: 700 };
  fireEvent.scroll(await screen.findByTestId(loginTestIds.TERMS_BODY), {
    nativeEvent: { contentOffset: { x: 0, y: 0 }, layoutMeasurement: page, contentSize: page },
  });
  await press('Accept');
  await pressById(loginTestIds.CONSENT_OPT_IN);
  await press('Continue');
}

export async function logOut(): Promise<void> {
  await openTab('profile');
  await press('Settings');
  await press('Log out');
  await pressById('confirmation-modal-button-1');
  await waitFor(() => expect(screen.queryByText('Log out?')).toBeNull());
  await openTab('profile');
}
