// The steps to open an event, to log in and to log out. Only this module depends on the screens on the way.
import { sandbox } from '../../e2e/support/sandbox';
import { eventsTestIds } from '../../src/screens/events/testIds';
import { loginTestIds } from '../../src/screens/login/testIds';
import { enterText, findByTestId, press, pressById, waitForTextToDisappear } from './screen';

export const openTab = (name: 'home' | 'schedule' | 'community' | 'profile' | 'more') =>
  pressById(`${name}-tab`);

export async function openEvent(title: string): Promise<void> {
  await enterText(eventsTestIds.SEARCH_INPUT, title);
  await press('Download event');
  await press('Open event');
  await openTab('home');
}

export async function logIn(firstName: string, lastName: string, email: string): Promise<void> {
  await openTab('profile');
  await press('Log in');
  await enterText(loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX, firstName);
  await enterText(loginTestIds.NAME_CHALLENGE_LAST_NAME_TEXT_BOX, lastName);
  await enterText(loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX, email);
  await press('Tap to continue');
  await findByTestId(loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX);
  await enterText(loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX, await sandbox.readLoginCode(email));
  await press('Tap to verify code');
  await acceptTermsAndConsent();
}

/** Accepts the terms and the consent of the Fernlight Forum, which appear at an attendee's first login. */
async function acceptTermsAndConsent(): Promise<void> {
  await press('Accept');
  await pressById(loginTestIds.CONSENT_OPT_IN);
  await press('Continue');
}

export async function logOut(): Promise<void> {
  await openTab('profile');
  await press('Settings');
  await press('Log out');
  await pressById('confirmation-modal-button-1');
  await waitForTextToDisappear('Log out?');
  await openTab('profile');
}
