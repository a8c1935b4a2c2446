import type { Browser, BrowserContext, FrameLocator, Locator, Page } from 'playwright-core';
import { scheduleListTestIds } from '../../src/components/scheduleList/testIds';
import { eventsTestIds } from '../../src/screens/events/testIds';
import { loginTestIds } from '../../src/screens/login/testIds';
import { launchBrowser, newPhone } from './browser';
import { sandbox } from './sandbox';

interface Person {
  firstName: string;
  lastName: string;
  email: string;
}

/** The app on a simulated phone, with methods for what users do. */
export class App {
  phone!: BrowserContext;
  /** The page that runs the app. Each start of the app opens a new one. */
  page!: Page;
  /** Titles of the events that `openEvent` has downloaded. */
  readonly downloaded = new Set<string>();
  /** The email address that receives the login code. */
  private mailbox = '';

  async install(browser: Browser): Promise<void> {
    this.phone = await newPhone(browser);
    this.downloaded.clear();
    this.page = await this.phone.newPage();
    await this.page.goto('/');
  }

  /** Ends the app, and starts it again at the path. */
  async restart(path = '/'): Promise<void> {
    await this.page.close();
    this.page = await this.phone.newPage();
    await this.page.goto(path);
  }

  /** Changes the phone's language, which the app reads at its next start. */
  async setLanguage(language: string): Promise<void> {
    await this.phone.addInitScript(
      `Object.defineProperty(navigator, 'languages', { value: ['${language}'], configurable: true })`,
    );
  }

  /** Brings the app to the foreground, or sends it to the background. */
  async setForeground(isInFront: boolean): Promise<void> {
    const state = isInFront ? 'visible' : 'hidden';
    await this.page.evaluate(`
      Object.defineProperty(document, 'visibilityState', { value: '${state}', configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    `);
  }

  heading(name: string): Locator {
    return this.page.getByRole('heading', { name });
  }

  /**
   * Returns the frame of the app's web view. The selector skips the frame that the announcements' SDK adds to the
   * page.
   */
  webPage(): FrameLocator {
    return this.page.frameLocator('iframe[sandbox]');
  }

  /**
   * Dispatches the click event itself, since Playwright can't click in a frame without an origin. Pressing a key is
   * no alternative: if it opens another page, Chromium may never report that the key press is done.
   */
  pressOnWebPage(role: 'button' | 'link', name: string): Promise<void> {
    return this.webPage().getByRole(role, { name, exact: true }).dispatchEvent('click');
  }

  /** Waits until the text is visible. */
  waitForText(text: string | RegExp): Promise<void> {
    return this.page.getByText(text).filter({ visible: true }).first().waitFor();
  }

  /**
   * Waits for a text that soon disappears by itself. The page watches for it, since this process may check too late.
   */
  async waitForBriefText(text: string, act: () => Promise<unknown>): Promise<void> {
    const watch = await this.page.evaluateHandle((text) => {
      const watch = { hasSeen: false };
      new MutationObserver(() => {
        // biome-ignore lint/performance/useDomNodeTextContent: hidden texts don't count
        watch.hasSeen ||= document.body.innerText.includes(text);
      }).observe(document.body, { subtree: true, childList: true, characterData: true });
      return watch;
    }, text);
    await act();
    await this.page.waitForFunction(({ hasSeen }) => hasSeen, watch);
  }

  /** Presses the back button in the header. */
  goBack(): Promise<void> {
    return this.page.getByTestId('navigation-header-back-button').filter({ visible: true }).last().click();
  }

  /** Presses a button as soon as nothing covers it. */
  press(name: string): Promise<void> {
    return this.page.getByRole('button', { name }).click();
  }

  /** Locates an event in the search results, or in a branded app's list. */
  eventCard(title: string): Locator {
    return this.page.getByTestId(eventsTestIds.EVENT_CARD).filter({ hasText: title });
  }

  /** Locates an event in the list of downloaded events. */
  downloadedEventCard(title: string): Locator {
    return this.page.getByTestId(eventsTestIds.DOWNLOADED_EVENT_CARD).filter({ hasText: title });
  }

  searchEvents(term: string): Promise<void> {
    return this.page.getByTestId(eventsTestIds.SEARCH_INPUT).fill(term);
  }

  /**
   * Searches for an event, and presses its download button. Some events then first ask for an access code or a login.
   */
  async askForEvent(title: string, term = title): Promise<void> {
    await this.searchEvents(term);
    await this.eventCard(title).getByTestId(eventsTestIds.DOWNLOAD_BUTTON).click();
  }

  /** Locates a session in the visible list. */
  sessionRow(name = ''): Locator {
    return this.page
      .getByTestId(scheduleListTestIds.SESSION)
      .and(this.page.getByRole('button'))
      .filter({ hasText: name });
  }

  openTab(name: 'home' | 'schedule' | 'community' | 'profile' | 'more'): Promise<void> {
    return this.page.getByTestId(`${name}-tab`).click();
  }

  /** Opens the list of all sessions. For attendees, the tab first shows their own schedule. */
  async openAllSessions(): Promise<void> {
    await this.openTab('schedule');
    await this.page.getByTestId('all-sessions-tab').click();
  }

  /**
   * Opens an event from the directory, after downloading it if necessary, and waits until its tabs can be pressed.
   */
  async openEvent(title: string): Promise<void> {
    const onPhone = this.downloadedEventCard(title);
    const download = this.eventCard(title).getByTestId(eventsTestIds.DOWNLOAD_BUTTON);
    const open = this.eventCard(title).getByTestId(eventsTestIds.OPEN_BUTTON);
    if (this.downloaded.has(title)) {
      await onPhone.click();
    } else {
      await this.searchEvents(title);
      await download.or(open).waitFor();
      if (await download.isVisible()) await download.click();
      await open.click();
      this.downloaded.add(title);
    }
    await this.openTab('home');
  }

  /** Fills in and submits the first step of the login. */
  async submitName({ firstName, lastName, email }: Person): Promise<void> {
    const field = (id: string) => this.page.getByTestId(id);
    await field(loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX).fill(firstName);
    await field(loginTestIds.NAME_CHALLENGE_LAST_NAME_TEXT_BOX).fill(lastName);
    await field(loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX).fill(email);
    this.mailbox = email;
    await field(loginTestIds.NAME_CHALLENGE_NEXT_BUTTON).click();
  }

  async askForCode(person: Person): Promise<void> {
    await this.submitName(person);
    await this.page.getByTestId(loginTestIds.CODE_CHALLENGE_TITLE).waitFor();
  }

  /** Enters and submits a login code: by default, the one that was mailed last. */
  async enterCode(code?: string): Promise<void> {
    const field = this.page.getByTestId(loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX);
    await field.fill(code ?? (await sandbox.readLoginCode(this.mailbox)));
    const verify = this.page.getByTestId(loginTestIds.CODE_CHALLENGE_VERIFY);
    await verify.click();
    await verify.waitFor({ state: 'hidden' });
  }

  /** Accepts the terms, if they are shown. */
  async acceptTerms(): Promise<void> {
    const accept = this.page.getByTestId(loginTestIds.TERMS_ACCEPT);
    if (!(await accept.count())) return;
    // Terms that don't fit on the screen can be accepted only after scrolling to their end.
    while (await accept.isDisabled()) {
      await this.page.getByTestId(loginTestIds.TERMS_BODY).evaluate((text) => {
        const page = text.closest('[tabindex="0"]');
        if (page) page.scrollTop = page.scrollHeight;
      });
    }
    await accept.click();
    await accept.waitFor({ state: 'detached' });
  }

  /** Agrees to be contacted by exhibitors, if that question is shown. */
  async giveConsent(): Promise<void> {
    const submit = this.page.getByTestId(loginTestIds.CONSENT_SUBMIT);
    if (!(await submit.count())) return;
    await this.page.getByTestId(loginTestIds.CONSENT_OPT_IN).click();
    await submit.click();
    await submit.waitFor({ state: 'detached' });
  }

  async logOut(): Promise<void> {
    await this.openTab('profile');
    await this.press('Settings');
    await this.press('Log out');
    await this.page.getByTestId('confirmation-modal-button-1').click();
    await this.heading('Log out?').waitFor({ state: 'detached' });
    await this.openTab('profile');
    await this.heading("You're not logged in").waitFor();
  }

  /** Completes the login that is shown, and accepts its terms and the consent. */
  async logIn(person: Person): Promise<void> {
    await this.askForCode(person);
    await this.enterCode();
    await this.acceptTerms();
    await this.giveConsent();
    await this.page.getByTestId(loginTestIds.SUCCESS).waitFor({ state: 'detached' });
  }
}

/** Starts a sandbox, and a phone with the app, for the tests of one file. */
export function setUpApp(browserSwitches?: string[]): App {
  const app = new App();
  let browser: Browser | undefined;
  beforeAll(async () => {
    browser = await launchBrowser(await sandbox.start(), browserSwitches);
    await app.install(browser);
  });
  afterEach(() => sandbox.restoreAll());
  afterAll(async () => {
    // There is no browser if it failed to start.
    await browser?.close();
    await sandbox.stop();
  });
  return app;
}
