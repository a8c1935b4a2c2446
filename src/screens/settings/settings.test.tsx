/*
 * Runs the settings screens on a simulated phone and checks both what they show and what is saved.
 * The sandbox service works on the shared `attendee` object, so a test can read from it what the
 * service has accepted, while `stored` reads the phone's own database. Faults set under 'graphql'
 * make the service refuse requests or lose responses. Since the attendee is shared, the privacy
 * tests for logged-in users start with `showPrivacy`, which resets what earlier tests have
 * changed.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/navigation/navigationRef';
import { closeDialog } from '@/shared/alerts/alertQueue';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { LanguageSettingsScreen } from './language/LanguageSettingsScreen';
import { PrivacyScreen } from './privacy/PrivacyScreen';
import { SettingsScreen } from './SettingsScreen';
import { settingsTestIds } from './testIds';
import { TimezoneAdjustmentScreen } from './timezone/TimezoneAdjustmentScreen';

/**
 * A copy, because `showPrivacy` and the saves overwrite its visibility and consent in place. The
 * imported `ada` keeps her own values.
 */
const attendee = { ...ada };
const consentQuestion = {
  id: 'leads',
  title: 'Exhibitors',
  questionText: 'May exhibitors write to you?',
  optInId: 'in',
  optInText: 'They may',
  optOutId: 'out',
  optOutText: 'They may not',
};
const event = createTestEvent({ attendees: [attendee], consentQuestion });
const phone = setUpPhone(event);

/**
 * Looks a document up by its type alone, so it suits types of which the phone needs just one
 * document, such as 'UserData'.
 */
const stored = (type: string) => phone.context.eventDatabase.getDocument<Record<string, unknown>>(type);
/**
 * Hidden elements are included because one test looks at the switch while another screen covers
 * it.
 */
const toggle = () => screen.getByLabelText('Change profile visibility', { includeHiddenElements: true });
/**
 * Reads the switch anew at each call and asks for the opposite. Repeated calls therefore
 * alternate: from off, four calls ask for on, off, on, off.
 */
const flip = () => fireEvent(toggle(), 'valueChange', !toggle().props.value);

/**
 * Brings the service and the phone to the same starting point: the attendee is changed before the
 * login, and the phone's own document, where 1 stands for public and 2 for private, after it. The
 * consent choice is always reset to 'in'. The final wait ensures that the consent question can be
 * pressed when this returns.
 */
async function showPrivacy(visibility: 'Public' | 'Private'): Promise<void> {
  Object.assign(attendee, { visibility, consentChoiceId: 'in' });
  await phone.logIn(attendee);
  const profile = { id: ada.id, profileVisibility: visibility === 'Public' ? 1 : 2 };
  await phone.context.eventDatabase.updateDocument('Attendee', ada.id, profile);
  await phone.renderScreen(PrivacyScreen, { route: 'Privacy' });
  await screen.findByText(consentQuestion.questionText);
}

test("users who aren't logged in can't log out or delete an account", async () => {
  await phone.renderScreen(SettingsScreen, { route: 'SettingsScreen' });
  // Waits for an entry that visitors do see. Without this, the checks below would also pass on a
  // screen that has not rendered yet.
  await screen.findByTestId(settingsTestIds.PRIVACY);
  for (const id of [settingsTestIds.LOGOUT, settingsTestIds.DELETE_ACCOUNT, settingsTestIds.LANGUAGE]) {
    expect(screen.queryByTestId(id)).toBeNull();
  }
});

test("users who aren't logged in are asked to log in for the privacy settings", async () => {
  await phone.renderScreen(PrivacyScreen, { route: 'Privacy' });
  await screen.findByText('Login to view this section.');
  expect(screen.queryByText('Visibility Settings')).toBeNull();
});

// In the second case the service saves the change but one response gets lost, so the user must
// still be told of the success rather than of a failure.
test.each([
  ['', {}],
  [' even if only the response was lost', { dropsResponses: true, times: 1 }],
])('making the profile visible is confirmed%s', async (_, fault) => {
  await showPrivacy('Private');
  phone.sandbox.faults.set('graphql', fault);
  flip();
  await screen.findByText('Others can see you now');
  expect(attendee).toMatchObject({ visibility: 'Public' });
  expect(toggle().props.value).toBe(true);
});

// The switch must return to its starting value. From 'Private', nothing is saved, so the outcome
// falls back to the earlier value, false, and is reported as 'stillHidden'; from 'Public' it falls
// back to true and is reported as 'stillVisible'.
test.each([
  ['Private', true],
  ['Public', false],
] as const)(
  'a refused change from %s reverts the switch, and says "hidden" only if the profile is hidden',
  async (from, isHidden) => {
    await showPrivacy(from);
    phone.sandbox.faults.set('graphql', { status: 400 });
    flip();
    // Waits for the message whatever its wording, so that the next line can also prove that
    // "hidden" is absent.
    await screen.findByTestId('snackbar-toast');
    expect(Boolean(screen.queryByText("You're still hidden"))).toBe(isHidden);
    expect(toggle().props.value).toBe(!isHidden);
  },
);

test('attendees who have left the page are told that their profile is still visible', async () => {
  await showPrivacy('Public');
  phone.sandbox.faults.set('graphql', { status: 400 });
  flip();
  // Covers the privacy screen right after the press, before the refusal has been handled.
  act(() => dispatch(StackActions.push('FadeInContent', { modalContent: <></> })));
  // The press has set the switch to off as a pending choice, so its return to on shows that the
  // save has ended.
  await waitFor(() => expect(toggle().props.value).toBe(true));
  act(closeDialog);
  await screen.findByText(/^Couldn't update the profile visibility/);
});

test('the last of several quick presses is saved, for visibility and consent', async () => {
  await showPrivacy('Private');
  const query = jest.spyOn(phone.client, 'query');
  const mutate = jest.spyOn(phone.client, 'mutate');
  // Collects the values of one variable from all requests, leaving out requests without it.
  // Queries are listed before mutations, so the order is only meaningful among calls of the same
  // method.
  const sent = (name: string) =>
    [...query.mock.calls, ...mutate.mock.calls].flatMap(([{ variables }]) => variables?.[name] ?? []);

  // The presses ask for on, off, on, off. The first is sent at once as 1; the other three replace
  // each other while it is being saved, so only the last is sent, as 2.
  for (const _press of [1, 2, 3, 4]) flip();
  // With just two presses there is no choice in between to skip, so both are expected at the
  // service, in this order.
  for (const choice of ['They may not', 'They may']) fireEvent.press(screen.getByText(choice));

  await waitFor(() => expect(sent('input')).toEqual([{ visibility: 1 }, { visibility: 2 }]));
  await waitFor(() => expect(sent('choiceText')).toEqual(['They may not', 'They may']));
  await waitFor(() => expect(attendee).toMatchObject({ visibility: 'Private', consentChoiceId: 'in' }));
  await screen.findByRole('radio', { name: 'They may', checked: true });
  expect(toggle().props.value).toBe(false);
});

test('the exhibitor consent changes only once the service has saved it', async () => {
  await showPrivacy('Public');
  // The phone must hold the old choice first, or the later check for 'out' would not show a
  // change.
  await waitFor(async () => expect(await stored('ExhibitorConsent')).toMatchObject({ choiceId: 'in' }));
  phone.sandbox.faults.set('graphql', { status: 400 });
  fireEvent.press(screen.getByText('They may not'));
  await screen.findByText("Couldn't update exhibitor opt-in settings.");
  // The refused choice must not stay selected, so the radio button of the old one is still
  // checked.
  expect(screen.getByRole('radio', { name: 'They may' })).toBeChecked();

  phone.sandbox.faults.restoreAll();
  fireEvent.press(screen.getByText('They may not'));
  await screen.findByRole('radio', { name: 'They may not', checked: true });
  expect(attendee).toMatchObject({ consentChoiceId: 'out' });
  expect(await stored('ExhibitorConsent')).toMatchObject({ choiceId: 'out' });

  // The service saves this choice although its response is lost, and the screen must end up
  // agreeing with the service.
  phone.sandbox.faults.set('graphql', { dropsResponses: true, times: 1 });
  fireEvent.press(screen.getByText('They may'));
  await screen.findByRole('radio', { name: 'They may', checked: true });
  expect(attendee).toMatchObject({ consentChoiceId: 'in' });
});

test('the selected time zone is stored', async () => {
  await phone.renderScreen(TimezoneAdjustmentScreen, { route: 'TimezoneAdjustment' });
  fireEvent.press(await screen.findByText("Use your device's time zone"));
  // The press does not wait for the save, so the database is polled until the preference arrives.
  await waitFor(async () =>
    expect(await stored('UserData')).toMatchObject({ timezoneDisplayPreference: 'device' }),
  );
});

describe('in an event with several languages', () => {
  const english = { localeId: 1033, languageName: 'English', cultureCode: 'en-US', isDefault: true };
  const german = { localeId: 1031, languageName: 'Deutsch', cultureCode: 'de-DE', isDefault: false };
  // The culture code serves as the document's id, which matches the id that `offer` passes to the
  // database.
  const toDocument = (locale: typeof english) => ({
    ...locale,
    id: locale.cultureCode,
    eventId: event.id,
    languageCountry: locale.languageName,
  });
  const offer = (locale: typeof english) =>
    phone.context.eventDatabase.updateDocument('EventLocale', locale.cultureCode, toDocument(locale));

  test('the app changes to the selected language at once', async () => {
    await offer(english);
    await offer(german);
    await phone.renderScreen(LanguageSettingsScreen, { route: 'LanguageSettings' });
    fireEvent.press(await screen.findByText('Deutsch (DE)'));
    // The heading appears in German on the screen that is already open, so no reload or navigation
    // is needed.
    await screen.findByText('Sprache');
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Deutsch (DE)');
  });

  test('users can change from a language that the event no longer offers', async () => {
    await offer(english);
    // German is selected but only English is offered. A single offered language must still bring
    // up the language entry here, or the user could not leave German.
    await phone.context.eventDatabase.updateDocument('SelectedLocale', event.id, toDocument(german));
    await phone.renderScreen(SettingsScreen, { route: 'SettingsScreen' });
    expect(await screen.findByTestId(settingsTestIds.LANGUAGE)).toBeOnTheScreen();
  });
});
