/*
 * Visits the login step by step, from the email form through the code and the terms to the
 * consent, as well as its error screens and the links from emails. The helpers build on each
 * other, so each later step repeats the earlier ones from the start. The success screen is opened
 * by its path instead.
 */
import { loginTestIds } from '../../../src/screens/login/testIds';
import type { App } from '../../support/app';
import { idris, lars } from '../../support/fernlight';
import { openPath } from '../navigation';
import { FORUM_ADDRESS, type Stops } from '../stop';

/**
 * The code can be entered only after it was asked for. Ends at the terms, without accepting them.
 */
async function submitCode(app: App, person: typeof idris): Promise<void> {
  await app.askForCode(person);
  await app.enterCode();
}

async function reachConsent(app: App): Promise<void> {
  // Goes on as Lars, while the stop for the terms uses Idris.
  await submitCode(app, lars);
  await app.acceptTerms();
}

/** Keeps the success screen open. It would close itself after a second, so its timer is never set. */
async function freezeSuccessScreen(app: App): Promise<void> {
  // Drops timers of exactly 1000 ms and passes on the others. The original is kept on `window`,
  // because a later call has to restore it.
  await app.page.evaluate(`{
    const real = (window.realSetTimeout = setTimeout);
    window.setTimeout = (run, delay, ...rest) => (delay === 1000 ? 0 : real(run, delay, ...rest));
  }`);
  // Navigates within the running page, since a reload would bring back the original timer
  // function. The stop starts at `me/me`, so the replacement is in place before the success screen
  // opens.
  await openPath(app.page, `${FORUM_ADDRESS}/login/success`);
  // The screen has to be there, with its timer already dropped, before the original returns.
  await app.heading('Success!').waitFor();
  // `void` keeps the assigned function from becoming the result of the call.
  await app.page.evaluate('void (window.setTimeout = window.realSetTimeout)');
}

// None of these stops completes a login.
export const stops: Stops = {
  name: { at: 'login', shows: 'Fernlight privacy policy' },
  privacy: {
    at: 'login',
    act: (app) => app.page.getByRole('link', { name: 'Fernlight privacy policy' }).click(),
    shows: { visitor: 'Fernlight privacy policy' },
  },
  code: { at: 'login', act: (app) => app.askForCode(idris), shows: 'Enter verification code' },
  'help with the code': {
    at: 'login',
    // The tooltip belongs to the screen for the code, so a code is asked for first.
    act: async (app) => {
      await app.askForCode(idris);
      await app.page.getByTestId(loginTestIds.CODE_CHALLENGE_TOOLTIP_BUTTON).click();
    },
    shows: { visitor: 'You might not be registered' },
  },
  terms: { at: 'login', act: (app) => submitCode(app, idris), shows: 'House rules of the Fernlight Forum' },
  consent: { at: 'login', act: reachConsent, shows: 'Stay in touch with exhibitors' },
  success: { at: 'me/me', act: freezeSuccessScreen, shows: { attendee: 'Success!' } },
  locked: { at: 'login/locked', shows: 'Too many failed login attempts' },
  'link without an event': { at: '/auth/link', shows: { visitor: 'Event couldn’t be opened' } },
  'expired link': { at: '/auth/expired', shows: { visitor: 'Email link expired' } },
  'link while offline': { at: '/auth/offline', shows: { visitor: 'Go to directory' } },
};
